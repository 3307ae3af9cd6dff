import type { DateTime } from 'luxon';

import { normalizeBiometricLineGraphData, type LineGraphData } from '#biometrics/graph-data';
import type { ActivitySessionSummary } from '#biometrics/requests';
import { GraphPeriod } from '#platform/health-data';
import { ONE_SECOND_MS } from '#platform/utilities';

type Graph = NonNullable<ActivitySessionSummary['heartRateGraph']>;
type Pauses = ActivitySessionSummary['activityPause'];

/** All times are whole seconds from the session's start. */
export interface HeartRateGraphData {
  graphData: LineGraphData;
  maxDataPoint: { x: number; y: number } | null;
  /** Without one that hasn't ended. */
  convertedPauseTimes: { pauseStartTime: number; pauseEndTime: number }[] | null;
  convertedTotalTime: number;
}

/** The session's own maximum is what the page names, so the mark goes where the line has it. */
function findMaximum({ dataPoints, maxDataPoint }: Graph, maxValue: number | null | undefined) {
  if (maxValue === maxDataPoint?.value) return maxDataPoint;
  return dataPoints.find(({ value }) => value === maxValue) ?? maxDataPoint;
}

/** Null without readings, and for a span that has no length. */
export function extractActivityHeartRateGraph(
  graph: Graph | null | undefined,
  start: DateTime | null | undefined,
  end: DateTime | null | undefined,
  pauses: Pauses | undefined,
  maxValue?: number | null,
): HeartRateGraphData | null {
  const [first, last] = [graph?.dataPoints[0], graph?.dataPoints.at(-1)];
  if (!graph || !first || !last) return null;

  const startTime = start?.toISO() ?? first.timeString;
  const endTime = end?.toISO() ?? last.timeString;
  if (!(Date.parse(startTime) < Date.parse(endTime))) return null;

  /** NaN for what is no time. */
  const secondsTo = (time: string | null | undefined) =>
    Math.floor((Date.parse(time ?? '') - Date.parse(startTime)) / ONE_SECOND_MS);

  const maximum = findMaximum(graph, maxValue);
  const x = secondsTo(maximum?.timeString);

  return {
    graphData: normalizeBiometricLineGraphData({
      data: graph.dataPoints,
      granularitySettings: {
        granularitySettingType:
          graph.period === GraphPeriod.Minute ? 'customSpanMinuteGrain' : 'customSpan30SecondGrain',
        startTime,
        endTime,
        bufferPercentage: 5,
      },
      startTimeGetter: ({ timeString }) => timeString,
      yValueGetter: ({ value }) => Math.floor(value),
    }),
    maxDataPoint: maximum && !Number.isNaN(x) ? { x, y: Math.floor(maximum.value) } : null,
    convertedPauseTimes:
      pauses
        ?.map((pause) => ({
          pauseStartTime: secondsTo(pause.pauseStartTime),
          pauseEndTime: secondsTo(pause.pauseEndTime),
        }))
        .filter((pause) => !Number.isNaN(pause.pauseStartTime + pause.pauseEndTime)) ?? null,
    convertedTotalTime: secondsTo(endTime),
  };
}
