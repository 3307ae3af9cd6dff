import { DateTime } from 'luxon';

import type { PfpAdherenceRecord } from '#fitness-plan/records';

import { getPfpDomain } from './slices/usePfpDomain';

// The plan's weeks have seven days from its first one on, whatever day that was.

/** As a calendar has it: no clock changes from one to the next. */
const toDate = (day: string): DateTime => DateTime.fromISO(day, { zone: 'utc' });

/** In which week of the plan a day lies: 1 in the first, and before a start that is still to come. */
export const getWeekOfPlan = (startDate: string, day = DateTime.now().toISODate()): number =>
  Math.max(1, Math.floor(toDate(day).diff(toDate(startDate), 'weeks').weeks) + 1);

/** Those of the plan's current week, in order. What was done on the evening before is of the first. */
export function getAdherenceRecordsForCurrentWeek(
  records: readonly PfpAdherenceRecord[],
): PfpAdherenceRecord[] {
  const { fitnessProgram, latestPlan } = getPfpDomain();
  const startDate = (fitnessProgram ?? latestPlan)?.startDate;
  if (startDate === undefined) return [];
  const week = getWeekOfPlan(startDate);
  return records.filter(({ day }) => getWeekOfPlan(startDate, day) === week);
}
