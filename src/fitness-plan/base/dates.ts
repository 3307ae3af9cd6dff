import { DateTime } from 'luxon';

// Days are "2026-05-07", in local time. A week of the plan is a calendar week from Monday on, and
// the first one holds the start date.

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

const startOfWeek = (day: DateTime): DateTime => day.startOf('week');

const weeksBetween = (first: DateTime, second: DateTime): number =>
  Math.round(startOfWeek(second).diff(startOfWeek(first), 'weeks').weeks);

export const isDateInNextWeekOrEarlier = (day: string): boolean =>
  weeksBetween(momentNow(), momentFromDate(day)) <= 1;

/** In which week of the plan today lies: 1 in the first, and before a start that is still to come. */
export const getWeekOfPlan = (startDate: string): number =>
  Math.max(1, weeksBetween(momentFromDate(startDate), momentNow()) + 1);

/** 1 on the start date. Reminders count so. */
export const getDayOfPlan = (startDate: string): number => daysSinceDate(startDate) + 1;

/** From the second half of the week on, a check-in that is still to be done comes first. */
export const shouldPrioritizeCheckInWorkout = (): boolean => momentNow().weekday >= 4;

/** "May 7". */
export const formatShortDate = (day: string): string => momentFromDate(day).toFormat('LLL d');

const formatWeek = (day: DateTime): string => {
  const monday = startOfWeek(day);
  return `${monday.toFormat('LLL d')} - ${monday.plus({ days: 6 }).toFormat('LLL d')}`;
};

/** "May 4 - May 10". */
export const getRangeOfFirstWeekInPlan = (startDate: string): string =>
  formatWeek(momentFromDate(startDate));

export const getRangeOfNextWeek = (): string => formatWeek(momentNow().plus({ weeks: 1 }));
