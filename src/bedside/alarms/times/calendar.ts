import type { DateTime } from 'luxon';

import { Frequency, Weekday, WeekendDay, type AlarmRecurrence } from '#bedside/contract';
import { ONE_DAY_MS } from '#platform/utilities';

/** Monday first. */
export const dayCodes = [...Object.values(Weekday), ...Object.values(WeekendDay)];

// Days and weeks are counted on the calendar, as some days have 23 hours and others 25.

export const countDays = ({ year, month, day }: DateTime): number =>
  Date.UTC(year, month - 1, day) / ONE_DAY_MS;

/** The first day of all was a Thursday. */
const countWeeks = (day: DateTime): number => Math.floor((countDays(day) + 3) / 7);

export function intervalOf({ interval = 1 }: AlarmRecurrence): number {
  return Number.isInteger(interval) && interval > 0 ? interval : 1;
}

/** Whether an alarm that has begun on the day `first` rings on `day`. Never, in an unknown frequency. */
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
 * That time of the day. From midnight on, as a time that comes twice means the first one; a time that
 * is skipped comes an hour later.
 */
export const atTime = (
  day: DateTime,
  { hour, minute }: Pick<DateTime, 'hour' | 'minute'>,
): DateTime => day.startOf('day').set({ hour, minute });
