import { DateTime } from 'luxon';

import type { AlarmRecord } from './records';

type Trigger = Pick<AlarmRecord['trigger'], 'scheduledTime' | 'recurrence'>;

const DAY_CODES = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

/**
 * A day's number. Days and weeks are counted on the calendar, so that no change of the clocks
 * shifts them.
 */
const dayNumber = ({ year, month, day }: DateTime) => Date.UTC(year, month - 1, day) / 86_400_000;
const weekNumber = (day: DateTime) => Math.floor((dayNumber(day) + 3) / 7);

function ringsOn({ recurrence }: Trigger, first: DateTime, day: DateTime): boolean {
  const daysSince = dayNumber(day) - dayNumber(first);
  if (daysSince < 0) return false;
  if (!recurrence) return daysSince === 0;

  const { freq, byDay = [], interval = 1 } = recurrence;
  switch (freq) {
    case 'DAILY':
      return daysSince % interval === 0;
    case 'WEEKLY':
      return (
        byDay.includes(DAY_CODES[day.weekday - 1] ?? '') &&
        (weekNumber(day) - weekNumber(first)) % interval === 0
      );
    case 'MONTHLY':
      return day.day === first.day;
    default:
      return false;
  }
}

/**
 * The times at which an alarm rings in that zone, after `from` and until `until`, in order. If the
 * clock skips the alarm's time, it rings an hour later. If the clock shows the time twice, it rings
 * once.
 */
export function ringTimes(trigger: Trigger, zone: string, from: number, until: number): number[] {
  const first = DateTime.fromISO(trigger.scheduledTime, { zone: 'utc' });
  const { hour, minute } = first;
  const times: number[] = [];

  let day = DateTime.fromMillis(from, { zone }).set({ hour: 12 });
  const lastDay = dayNumber(DateTime.fromMillis(until, { zone }));
  for (; dayNumber(day) <= lastDay; day = day.plus({ days: 1 })) {
    if (!ringsOn(trigger, first, day)) continue;
    // Sets the time from midnight on. Otherwise, a time that comes twice would be the later one.
    const time = day.startOf('day').set({ hour, minute }).toMillis();
    if (time > from && time <= until) times.push(time);
  }
  return times;
}
