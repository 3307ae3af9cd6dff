/*
 * Checks the instants of calendar windows, their equality and whether they contain the present.
 * The expected offsets need a phone whose zone is at UTC+1 in winter and UTC+2 in summer.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { createTimeWindow, timeWindowContainsNow, type TimeWindow } from './timeWindow';

const timesOf = ({ startTime, middleTime, endTime }: TimeWindow) =>
  [startTime, middleTime, endTime].map((time) => time.toISO());

// The day in March has only 23 hours, so its middle is 11.5 hours after midnight: 12:30 by the new
// time, less the millisecond lost by rounding down. The Auckland case has no reference time, so it
// needs a clock at which it's 14 June 2025 there.
test.each([
  [
    'a week, from Monday to Sunday',
    () => createTimeWindow('W', new Date('2025-06-11T10:00:00Z')),
    ['06-09T00:00:00.000+02:00', '06-12T11:59:59.999+02:00', '06-15T23:59:59.999+02:00'],
  ],
  [
    'a day on which the clocks go forward',
    () => createTimeWindow('D', DateTime.fromISO('2025-03-30T12:00')),
    ['03-30T00:00:00.000+01:00', '03-30T12:29:59.999+02:00', '03-30T23:59:59.999+02:00'],
  ],
  [
    "the phone's day of a time from another zone",
    () => createTimeWindow('D', DateTime.utc(2025, 6, 30, 23)),
    ['07-01T00:00:00.000+02:00', '07-01T11:59:59.999+02:00', '07-01T23:59:59.999+02:00'],
  ],
  [
    "today in another zone, with its middle in the phone's",
    () => createTimeWindow({ granularity: 'D', timeZone: 'Pacific/Auckland' }),
    ['06-14T00:00:00.000+12:00', '06-14T01:59:59.999+02:00', '06-14T23:59:59.999+12:00'],
  ],
])('the window of %s', (_name, create, times) => {
  expect(timesOf(create())).toEqual(times.map((time) => `2025-${time}`));
});

test('a window contains now from its first millisecond to its last', () => {
  const window = createTimeWindow('D');
  const [start, end] = [window.startTime.toMillis(), window.endTime.toMillis()];
  vi.useFakeTimers();

  // Both ends belong to the window, so the first failures are one millisecond outside them.
  const answers = [start - 1, start, end, end + 1].map((now) => {
    vi.setSystemTime(now);
    return timeWindowContainsNow(window);
  });

  expect(answers).toEqual([false, true, true, false]);
});

test('windows are equal when they cover the same period', () => {
  const week = createTimeWindow('W');

  expect(week.equals(createTimeWindow('W', week.endTime))).toBe(true);
  // Luxon takes a bare number as milliseconds, so this reference time is the first instant of the
  // next week.
  expect(week.equals(createTimeWindow('W', week.endTime.plus(1)))).toBe(false);
  expect(week.equals(createTimeWindow('D', week.startTime))).toBe(false);
});

test('an unknown zone is refused', () => {
  expect(() => createTimeWindow({ granularity: 'D', timeZone: 'Mars/Gale' })).toThrow(RangeError);
});
