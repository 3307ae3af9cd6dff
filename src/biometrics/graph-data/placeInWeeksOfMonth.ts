import { DateTime } from 'luxon';

import { range } from '#platform/utilities';

import { biometricDetailsPageMetrics } from './biometricDetailsPageMetrics';
import { fillBuckets } from './buckets';
import type { GraphPoint, Readings, SourcePoint } from './GraphData';

const MOST_WEEKS_OF_A_MONTH = 6;
const NOWHERE = -1;

type Counter = Parameters<typeof biometricDetailsPageMetrics.recordCounter>[0];

function count(counter: Counter, hasGoneWrong: boolean) {
  biometricDetailsPageMetrics.recordCounter(counter, 'Count', Number(hasGoneWrong));
}

function getWeekNumbers(month: DateTime): number[] {
  return range(0, MOST_WEEKS_OF_A_MONTH)
    .map((weeks) => month.startOf('month').plus({ weeks }).startOf('week'))
    .filter((monday) => monday <= month.endOf('month'))
    .map((monday) => monday.weekNumber);
}

function slotByIndex({ sparseIndex }: SourcePoint, weekNumbers: readonly number[]): number {
  const slot = sparseIndex ?? NOWHERE;
  count('monthlyBreakdownOutOfBoundsSparseIndex', !(slot in weekNumbers));
  return slot;
}

function slotByDate(startTime: string, weekNumbers: readonly number[]): number {
  const time = DateTime.fromISO(startTime);
  count('legacyWeeklyMonthBreakdownInvalidateDate', !time.isValid);
  if (!time.isValid) return NOWHERE;

  const slot = weekNumbers.indexOf(time.weekNumber);
  count('legacyWeeklyMonthBreakdownOutOfBoundsWeekNumber', slot === NOWHERE);
  return slot;
}

/** One point for each week that touches the month. Dates are read only where an index is missing. */
export function placeInWeeksOfMonth<Point extends SourcePoint>(
  { data, startTimeGetter, yValueGetter }: Readings<Point>,
  month: DateTime,
): GraphPoint[] {
  const weekNumbers = getWeekNumbers(month);
  const areIndexed = data.every(({ sparseIndex }) => typeof sparseIndex === 'number');
  if (data.length > 0) count('legacyNonSparseIndexWeeklyMonthBreakdown', !areIndexed);

  const slotOf = (point: Point) =>
    areIndexed ? slotByIndex(point, weekNumbers) : slotByDate(startTimeGetter(point), weekNumbers);
  const points = data.map((point) => ({ x: slotOf(point) + 1, y: yValueGetter(point) }));
  return fillBuckets(1, weekNumbers.length, points);
}
