import { DateTime } from 'luxon';

import { getWeekOfPlan } from '#fitness-plan';
import { formatPeriod } from '#ui/strings';

// Days are "2026-05-07", in local time.

export const momentNow = (): DateTime => DateTime.now();
/** The start of a day. */
export const momentFromDate = (day: string): DateTime => DateTime.fromISO(day);
export const momentFromDateTime = (time: string): DateTime => DateTime.fromISO(time);
export const momentFromJSDate = (date: Date): DateTime => DateTime.fromJSDate(date);
export const momentToLocalDate = (moment: DateTime): string => moment.toFormat('yyyy-MM-dd');

export const getCurrentLocalDateStr = (): string => momentToLocalDate(momentNow());

/** The local day of an ISO 8601 text, or of epoch milliseconds. */
export const timestampToLocalDate = (timestamp: string | number): string =>
  momentToLocalDate(
    typeof timestamp === 'number'
      ? DateTime.fromMillis(timestamp)
      : DateTime.fromISO(timestamp).toLocal(),
  );

/** This moment in ISO 8601, with its offset. */
export const formattedLocalTime = (): string =>
  momentNow().toISO({ suppressMilliseconds: true }) ?? '';

/** The phone's time zone, such as "Europe/Berlin". */
export const getTZ = (): string => momentNow().zoneName ?? 'UTC';

/** Whole days from the first to the second. A day on which the clocks change is a whole one. */
export const daysBetweenDates = (first: string, second: string): number =>
  Math.round(
    momentFromDate(second).startOf('day').diff(momentFromDate(first).startOf('day'), 'days').days,
  );

export const daysSinceDate = (day: string): number =>
  daysBetweenDates(day, getCurrentLocalDateStr());

export const isFirstDateSameOrBeforeSecond = (first: string, second: string): boolean =>
  daysBetweenDates(first, second) >= 0;

export const isDateToday = (day: string): boolean => daysSinceDate(day) === 0;
export const isDateInThePastOrToday = (day: string): boolean => daysSinceDate(day) >= 0;

/** Whether a day lies in the plan's next week or earlier. Weeks are the plan's own. */
export const isDateInNextWeekOrEarlier = (startDate: string, day: string): boolean =>
  getWeekOfPlan(startDate, day) <= getWeekOfPlan(startDate) + 1;

/** The number of the plan's present day, which is 1 on the start date. */
export const getDayOfPlan = (startDate: string): number => daysSinceDate(startDate) + 1;

/** From the second half of the plan's week on, a check-in that is still to be done comes first. */
export const shouldPrioritizeCheckInWorkout = (startDate: string): boolean =>
  (getDayOfPlan(startDate) - 1) % 7 >= 3;

/** Formats a day as "May 7". */
export const formatShortDate = (day: string): string => momentFromDate(day).toFormat('LLL d');

/** Formats a week of the plan as "May 4 – 10". */
function formatWeekOfPlan(startDate: string, week: number): string {
  const firstDay = momentFromDate(startDate).plus({ weeks: week - 1 });
  return formatPeriod(firstDay, firstDay.plus({ days: 6 }));
}

export const getRangeOfFirstWeekInPlan = (startDate: string): string =>
  formatWeekOfPlan(startDate, 1);

export const getRangeOfNextWeek = (startDate: string): string =>
  formatWeekOfPlan(startDate, getWeekOfPlan(startDate) + 1);
