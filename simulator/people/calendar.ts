import type { DateTime } from 'luxon';

export const MINUTE = 60_000;

/** A stretch of time in epoch milliseconds, without its end. */
export interface Span {
  start: number;
  end: number;
}

export function isWeekend(day: DateTime): boolean {
  return day.weekday >= 6;
}

/**
 * The time at which a wall clock shows that hour (6.5 is 6:30), even on a day when clocks change.
 */
export function atHour(day: DateTime, hour: number): number {
  const minute = Math.floor((hour % 1) * 60);
  return day.set({ hour: Math.floor(hour), minute, second: 0, millisecond: 0 }).toMillis();
}

export function minutesInCommon(one: Span, other: Span): number {
  return Math.max(0, Math.min(one.end, other.end) - Math.max(one.start, other.start)) / MINUTE;
}
