import { ONE_SECOND_MS } from '#platform/utilities';

import { isFigure } from './buckets';
import { GRAIN_SECONDS, isCustomSpan, layOutOnSpan, readSpan } from './customSpan';
import type {
  AxisBounds,
  CustomSpanSettings,
  LineGraphData,
  LineSegment,
  Readings,
} from './GraphData';

type LinePoints = LineSegment['dataPoints'];

const DEFAULT_BUFFER_PERCENTAGE = 5;

const toSeconds = (milliseconds: number) => Math.floor(milliseconds / ONE_SECOND_MS);

/** How many seconds may lie between two readings before the line breaks. */
function getGapLimit({ granularitySettingType, bufferPercentage }: CustomSpanSettings): number {
  const grain = GRAIN_SECONDS[granularitySettingType];
  return grain + Math.ceil((grain * (bufferPercentage || DEFAULT_BUFFER_PERCENTAGE)) / 100);
}

function splitAtGaps(points: LinePoints, gapLimit: number): LineSegment[] {
  const segments: LineSegment[] = [];
  for (const point of points) {
    const open = segments.at(-1)?.dataPoints;
    const previous = open?.at(-1);
    if (open && previous && point.x < previous.x + gapLimit) open.push(point);
    else segments.push({ dataPoints: [point] });
  }
  return segments;
}

function getValueBounds(points: LinePoints): AxisBounds {
  const first = points[0]?.y ?? 0;
  return {
    lower: points.reduce((lowest, { y }) => Math.min(lowest, y), first),
    upper: points.reduce((highest, { y }) => Math.max(highest, y), first),
  };
}

/** The readings of a custom span by the second, in segments that end where readings are missing. */
export function normalizeBiometricLineGraphData<Point>(input: Readings<Point>): LineGraphData {
  const settings = input.granularitySettings;
  if (!isCustomSpan(settings)) throw new Error('Arguments for line normalization misconfigured');

  const span = readSpan(settings);
  if (span.start >= span.end) {
    throw new Error('StartTime cannot be greater than or equal to the EndTime');
  }

  const { length, readings } = layOutOnSpan(input, span);
  // Holds only the seconds that have a reading, since one wrong date can make a span of decades.
  const bySecond = new Map(readings.map(({ offset, y }) => [toSeconds(offset), y]));
  const points = Array.from(bySecond)
    .flatMap(([x, y]) => (isFigure(y) ? [{ x, y }] : []))
    .sort((a, b) => a.x - b.x);

  return {
    lineSegments: splitAtGaps(points, getGapLimit(settings)),
    domain: { xAxis: { lower: 0, upper: toSeconds(length) }, yAxis: getValueBounds(points) },
  };
}
