import type { DateTime } from 'luxon';

import { Frequency, Weekday, WeekendDay, type AlarmRecurrence } from '#bedside/contract';
import { ONE_DAY_MS } from '#platform/utilities';

/** The codes of the days, from Monday on. */
export const dayCodes = [...Object.values(Weekday), ...Object.values(WeekendDay)];

// Days and weeks are counted on the calendar, because some days have 23 hours and others 25.

export const countDays = ({ year, month, day }: DateTime): number =>
  Date.UTC(year, month - 1, day) / ONE_DAY_MS;

/** Counts calendar weeks. Day 0, in 1970, was a Thursday. */
const countWeeks = (day: DateTime): number => Math.floor((countDays(day) + 3) / 7);

export function intervalOf({ interval = 1 }: AlarmRecurrence): number {
  return Number.isInteger(interval) && interval > 0 ? interval : 1;
}

/**
 * Whether an alarm that began on the day `first` rings on `day`. Never for an unknown frequency.
 */
export function recursOn(recurrence: AlarmRecurrence, first: DateTime, day: DateTime): boolean {
  const interval = intervalOf(recurrence);
  switch (recurrence.freq) {
    case Frequency.DAILY:
      return (countDays(day) - countDays(first)) % interval === 0;
    case Frequency.WEEKLY:
      return (
        (recurrence.byDay ?? []).some((code) => code === dayCodes[day.weekday - 1]) &&
        (countWeeks(day) - countWeeks(first)) % interval === 0
      );
    default:
      return false;
  }
}

/**
 * That time on this day. It's counted from midnight, so that a time that comes twice means the
 * first one. A skipped time comes an hour later.
 */
export const atTime = (
  day: DateTime,
  { hour, minute }: Pick<DateTime, 'hour' | 'minute'>,
): DateTime => day.startOf('day').set({ hour, minute });
