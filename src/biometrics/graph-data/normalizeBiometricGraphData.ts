import { DateTime } from 'luxon';

import { createCustomError, MINUTES_IN_HOUR, ONE_SECOND_MS } from '#platform/utilities';
import type { DayBreakdown } from '#ui/charts';

import { fillBuckets } from './buckets';
import { GRAIN_SECONDS, isCustomSpan, layOutOnSpan, readSpan } from './customSpan';
import type { CustomSpanSettings, GraphPoint, Readings, SourcePoint } from './GraphData';
import { placeInWeeksOfMonth } from './placeInWeeksOfMonth';

/** A custom span has more buckets than can be drawn: most likely one reading has a wrong date. */
export const GraphSpanTooLongError = createCustomError('GraphSpanTooLongError');

const MOST_BUCKETS = 20_000;

/**
 * The x of a time on a day's five-minute grid. It's a fraction if the time is between two steps.
 */
export function xValueFor5MinuteDatapointWithinDay({ hour, minute }: DateTime): number {
  return (hour * MINUTES_IN_HOUR + minute) / 5;
}

interface Grid {
  first: number;
  last: number;
  xOf: (time: DateTime) => number;
}

const YEAR: Grid = { first: 1, last: 12, xOf: ({ month }) => month };
const WEEK: Grid = { first: 1, last: 7, xOf: ({ weekday }) => weekday };
const DAY: Record<DayBreakdown, Grid> = {
  H: { first: 0, last: 23, xOf: ({ hour }) => hour },
  awakeHours: { first: 6, last: 23, xOf: ({ hour }) => hour },
  '5m': { first: 0, last: 287, xOf: xValueFor5MinuteDatapointWithinDay },
  m: { first: 0, last: 1439, xOf: ({ hour, minute }) => hour * MINUTES_IN_HOUR + minute },
};

const isDayBreakdown = (period: string): period is DayBreakdown => period in DAY;

function placeOnGrid<Point>(readings: Readings<Point>, { first, last, xOf }: Grid) {
  const { data, startTimeGetter, yValueGetter } = readings;
  const points = data.map((point) => ({
    x: xOf(DateTime.fromISO(startTimeGetter(point))),
    y: yValueGetter(point),
  }));
  return fillBuckets(first, last, points);
}

function placeOnSpan<Point>(input: Readings<Point>, settings: CustomSpanSettings) {
  const span = readSpan(settings);
  if (span.start > span.end) throw new Error('StartTime cannot be greater than the EndTime');

  const grainMs = GRAIN_SECONDS[settings.granularitySettingType] * ONE_SECOND_MS;
  const { length, readings } = layOutOnSpan(input, span);
  const last = Math.round(length / grainMs);
  if (last >= MOST_BUCKETS) {
    throw new GraphSpanTooLongError(`The span has ${last + 1} buckets; ${MOST_BUCKETS} fit.`);
  }

  const points = readings.map(({ offset, y }) => ({ x: Math.round(offset / grainMs), y }));
  return fillBuckets(0, last, points);
}

/**
 * One point for each bucket of the window or span, in ascending x. Times are read in the phone's
 * zone. A reading that fits no bucket drops out, and of two in one bucket the later in `data` counts.
 */
export function normalizeBiometricGraphData<Point extends SourcePoint>(
  readings: Readings<Point>,
): GraphPoint[] {
  const settings = readings.granularitySettings;
  if (isCustomSpan(settings)) return placeOnSpan(readings, settings);

  const { period, timeWindow } = settings;
  const { granularity, startTime } = timeWindow;
  if (granularity === 'Y') return placeOnGrid(readings, YEAR);
  if (granularity === 'W') return placeOnGrid(readings, WEEK);
  if (!period) throw new Error('Arguments misconfigured');

  if (granularity === 'D') return isDayBreakdown(period) ? placeOnGrid(readings, DAY[period]) : [];
  if (period === 'W') return placeInWeeksOfMonth(readings, startTime);
  if (period !== 'D') return [];
  return placeOnGrid(readings, { first: 1, last: startTime.endOf('month').day, xOf: (t) => t.day });
}
