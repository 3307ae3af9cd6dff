import { DateTime } from 'luxon';

import type { AlarmRecord } from './records';

type Trigger = Pick<AlarmRecord['trigger'], 'scheduledTime' | 'recurrence'>;

const DAY_CODES = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

/** Days and weeks are counted on the calendar, so that no change of the clocks shifts them. */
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
 * When a clock in that zone comes to the alarm's time, after `from` and until `until`, in order. A
 * time that the clock skips is made up for an hour later, and one that it shows twice counts once.
 */
export function ringTimes(trigger: Trigger, zone: string, from: number, until: number): number[] {
  const first = DateTime.fromISO(trigger.scheduledTime, { zone: 'utc' });
  const { hour, minute } = first;
  const times: number[] = [];

  let day = DateTime.fromMillis(from, { zone }).set({ hour: 12 });
  const lastDay = dayNumber(DateTime.fromMillis(until, { zone }));
  for (; dayNumber(day) <= lastDay; day = day.plus({ days: 1 })) {
    if (!ringsOn(trigger, first, day)) continue;
    // From midnight on, or a time that comes twice would be the later one.
    const time = day.startOf('day').set({ hour, minute }).toMillis();
    if (time > from && time <= until) times.push(time);
  }
  return times;
}
