import { DateTime } from 'luxon';

import { braskLocalization } from '../strings';
import { getDebugSettings } from './debugFlags';

// A day is a text: "2026-05-07". The phone's time zone decides which day it is.

/** Whatever is called today comes from here. */
export function momentNow(): DateTime {
  const { now } = getDebugSettings();
  const moment = now === undefined ? DateTime.local() : DateTime.fromISO(now);
  return moment.isValid ? moment : DateTime.local();
}

/** The day of a time. */
export const momentToDate = (time: DateTime): string => time.toFormat('yyyy-MM-dd');

export const getLocalStartOfCurrentMonth = (): DateTime => momentNow().startOf('month');

/** Both ends count. */
export function filterOnlyDatesInRange(
  days: readonly string[],
  first: DateTime,
  last: DateTime,
): string[] {
  return days.filter((day) => day >= momentToDate(first) && day <= momentToDate(last));
}

/** A week begins on Monday. */
export function filterDatesThisWeek(days: readonly string[]): string[] {
  const now = momentNow();
  return filterOnlyDatesInRange(days, now.startOf('week'), now.endOf('week'));
}

export const countDatesWithinThisMonth = (days: readonly string[]): number =>
  filterOnlyDatesInRange(days, getLocalStartOfCurrentMonth(), momentNow().endOf('month')).length;

export const isISODayToday = (day: string): boolean => day === momentToDate(momentNow());

/** "Today", or how many days have passed since. What lies ahead counts as today. */
export function daysSinceDateText(day: string): string {
  const today = momentNow().startOf('day');
  const count = Math.round(today.diff(DateTime.fromISO(day).startOf('day'), 'days').days);
  return count > 0
    ? braskLocalization.getString('days_since', { count })
    : braskLocalization.getString('days_since_today');
}

/** Of a film's address, in epoch milliseconds. One without an expiry isn't trusted either. */
export const isPastExpiration = (expiry: number | undefined): boolean =>
  expiry === undefined || Date.now() >= expiry;
