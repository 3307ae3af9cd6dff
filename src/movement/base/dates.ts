import { DateTime } from 'luxon';

import { braskLocalization } from '../strings';
import { getDebugSettings } from './debugFlags';

// A day is a text: "2026-05-07". The phone's time zone decides which day it is.

/** The present time. Everything that needs "today" has to use this. */
export function momentNow(): DateTime {
  const { now } = getDebugSettings();
  const moment = now === undefined ? DateTime.local() : DateTime.fromISO(now);
  return moment.isValid ? moment : DateTime.local();
}

/** Gives the day of a time. */
export const momentToDate = (time: DateTime): string => time.toFormat('yyyy-MM-dd');

export const getLocalStartOfCurrentMonth = (): DateTime => momentNow().startOf('month');

/** Keeps the days from one to another, both included. */
export function filterOnlyDatesInRange(
  days: readonly string[],
  first: DateTime,
  last: DateTime,
): string[] {
  return days.filter((day) => day >= momentToDate(first) && day <= momentToDate(last));
}

/** Keeps the days of this week, which begins on Monday. */
export function filterDatesThisWeek(days: readonly string[]): string[] {
  const now = momentNow();
  return filterOnlyDatesInRange(days, now.startOf('week'), now.endOf('week'));
}

export const countDatesWithinThisMonth = (days: readonly string[]): number =>
  filterOnlyDatesInRange(days, getLocalStartOfCurrentMonth(), momentNow().endOf('month')).length;

export const isISODayToday = (day: string): boolean => day === momentToDate(momentNow());

/** "Today", or the number of days since then. Days in the future count as today. */
export function daysSinceDateText(day: string): string {
  const today = momentNow().startOf('day');
  const count = Math.round(today.diff(DateTime.fromISO(day).startOf('day'), 'days').days);
  return count > 0
    ? braskLocalization.getString('days_since', { count })
    : braskLocalization.getString('days_since_today');
}

/**
 * Whether a film's address has expired. The expiry is in epoch milliseconds. Without one, the
 * address counts as expired.
 */
export const isPastExpiration = (expiry: number | undefined): boolean =>
  expiry === undefined || Date.now() >= expiry;
