import { DateTime } from 'luxon';

import type { PfpAdherenceRecord } from '#fitness-plan/records';

import { getPfpDomain } from './slices/usePfpDomain';

// The plan's weeks have seven days from its first one on, whatever day that was.

/** Days are calendar dates, so clock changes don't matter. */
const toDate = (day: string): DateTime => DateTime.fromISO(day, { zone: 'utc' });

/**
 * The week of the plan in which a day lies: 1 in the first week, and before a start that is still
 * to come.
 */
export const getWeekOfPlan = (startDate: string, day = DateTime.now().toISODate()): number =>
  Math.max(1, Math.floor(toDate(day).diff(toDate(startDate), 'weeks').weeks) + 1);

/**
 * The workouts that count for the plan's current week, in order. Those of the evening before the
 * start belong to the first week.
 */
export function getAdherenceRecordsForCurrentWeek(
  records: readonly PfpAdherenceRecord[],
): PfpAdherenceRecord[] {
  const { fitnessProgram, latestPlan } = getPfpDomain();
  const startDate = (fitnessProgram ?? latestPlan)?.startDate;
  if (startDate === undefined) return [];
  const week = getWeekOfPlan(startDate);
  return records.filter(({ day }) => getWeekOfPlan(startDate, day) === week);
}
