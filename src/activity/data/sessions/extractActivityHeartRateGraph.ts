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
  /** The pauses, except one that hasn't ended. */
  convertedPauseTimes: { pauseStartTime: number; pauseEndTime: number }[] | null;
  convertedTotalTime: number;
}

/**
 * Finds the point to mark. The page names the session's own maximum, so the mark goes to a point
 * with that value.
 */
function findMaximum({ dataPoints, maxDataPoint }: Graph, maxValue: number | null | undefined) {
  if (maxValue === maxDataPoint?.value) return maxDataPoint;
  return dataPoints.find(({ value }) => value === maxValue) ?? maxDataPoint;
}

/**
 * Reads a workout's heart rates for its graph. Null without readings, and if they cover no time.
 */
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

  /** The seconds from the start to a time. NaN if it can't be read. */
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
