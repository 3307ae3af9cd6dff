/*
 * Exercises the path from a time to a calendar period, from the period to its printed key, and
 * from the key back to the period's first instant. Texts without an offset are read in the phone's
 * zone, and expected instants are built the same way.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { RivuzeTimeGranularityToDurationUnit } from './granularity';
import {
  createRelativeDateTimeString,
  createRelativeTime,
  createRelativeTimeDay,
  createRelativeTimeWeek,
  createRelativeTimeWindow,
  isRelativeTimeEqual,
  printRelativeTime,
  relativeTimeContainsNow,
  translateToDateTime,
} from './relativeTime';
import { createTimeWindow } from './timeWindow';

const at = (text: string) => DateTime.fromISO(text);

// The week cases sit where the ISO week year and the calendar year differ: 3 January 2021 is a
// Sunday, so it still belongs to week 53 of 2020, which began on 28 December.
test.each([
  ['D', '2021-05-12T00:00:01', '2021-05-12', '2021-05-12'],
  ['D', '2021-05-12T23:59:59', '2021-05-12', '2021-05-12'],
  ['W', '2026-12-27T23:00', '2026-W52', '2026-12-21'],
  ['W', '2024-12-30T08:00', '2025-W01', '2024-12-30'],
  ['W', '2021-01-03T08:00', '2020-W53', '2020-12-28'],
  ['M', '2024-02-29T12:00', '2024-02', '2024-02-01'],
  ['Y', '2024-12-31T12:00', '2024', '2024-01-01'],
] as const)('the %s of %s is %s and begins on %s', (granularity, time, key, firstDay) => {
  const period = createRelativeTime(at(time), granularity);

  expect(printRelativeTime(period)).toBe(key);
  expect(translateToDateTime(period).toISO()).toBe(at(firstDay).toISO());
});

test('a day keeps the JSON text under which it is stored', () => {
  expect(JSON.stringify(createRelativeTimeDay(at('2021-05-12T10:00')))).toBe(
    '{"granularity":"D","year":2021,"month":5,"day":12}',
  );
});

test("a key follows the time's own zone, and not its language", () => {
  // With the phone at UTC+2, 20:00 on 13 June is already 03:00 on 14 June in Tokyo. Formatting by
  // locale could give Arabic digits here.
  const time = at('2025-06-13T20:00').setZone('Asia/Tokyo').setLocale('ar-EG');

  expect(createRelativeDateTimeString(time, 'D')).toBe('2025-06-14');
});

test.each(['D', 'W', 'M', 'Y'] as const)('only the present %s contains now', (granularity) => {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  const periods = [-1, 0, 1].map((steps) =>
    createRelativeTime(DateTime.now().plus({ [unit]: steps }), granularity),
  );

  expect(periods.map(relativeTimeContainsNow)).toEqual([false, true, false]);
});

test('periods that begin together are equal only at one granularity', () => {
  const monday = at('2025-06-09');
  const week = createRelativeTimeWeek(monday);

  // Both days print as "2025-W24", while the Monday as a day prints as "2025-06-09".
  expect(isRelativeTimeEqual(week, createRelativeTimeWeek(at('2025-06-15')))).toBe(true);
  expect(isRelativeTimeEqual(week, createRelativeTimeDay(monday))).toBe(false);
});

test('a period gives the window around it', () => {
  const time = at('2025-06-11T09:00');

  expect(createRelativeTimeWindow(createRelativeTimeDay(time), 'M')).toMatchObject({
    granularity: 'M',
    startTime: createTimeWindow('M', time).startTime,
  });
});

test('an invalid time is refused', () => {
  // Luxon doesn't throw for unreadable text by default, but returns an invalid time, which
  // `requireValid` then refuses.
  expect(() => createRelativeTimeDay(at('yesterday'))).toThrow(RangeError);
});
