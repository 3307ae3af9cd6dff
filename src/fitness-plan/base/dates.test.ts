import { beforeEach, expect, test } from 'vitest';

import { getAdherenceRecordsForCurrentWeek } from '#fitness-plan';
import { simulatedPhone } from '#simulator/phone';

import {
  daysBetweenDates,
  getDayOfPlan,
  getRangeOfNextWeek,
  getWeekOfPlan,
  isDateInNextWeekOrEarlier,
  isDateInThePastOrToday,
  isDateToday,
  timestampToLocalDate,
} from './dates';

const { clock } = simulatedPhone;

beforeEach(() => clock.set('2025-06-13T23:30'));

test.each([
  // A Friday.
  ['2025-06-13', '2025-06-13', 1, 1],
  ['2025-06-13', '2025-06-15', 1, 3],
  ['2025-06-13', '2025-06-16', 2, 4],
  ['2025-06-13', '2025-09-07', 13, 87],
  // A Monday.
  ['2025-06-16', '2025-06-22', 1, 7],
  // Before the first day, which is in another week.
  ['2025-06-16', '2025-06-15', 1, 0],
  // The clocks have changed.
  ['2025-10-20', '2025-10-27', 2, 8],
])('of a plan from %s on, %s is in week %i and day %i', (startDate, today, week, day) => {
  for (const time of ['00:01', '23:59']) {
    clock.set(`${today}T${time}`);
    expect([getWeekOfPlan(startDate), getDayOfPlan(startDate)]).toEqual([week, day]);
  }
});

test('days are those of the phone, wherever it is', () => {
  expect(timestampToLocalDate('2025-06-13T22:30:00Z')).toBe('2025-06-14');
  expect(timestampToLocalDate(Date.parse('2025-06-13T22:30:00Z'))).toBe('2025-06-14');
  expect(isDateToday('2025-06-13')).toBe(true);
  expect(daysBetweenDates('2025-06-15', '2025-06-13')).toBe(-2);
  expect(['2025-06-12', '2025-06-13', '2025-06-14'].map(isDateInThePastOrToday)).toEqual([
    true,
    true,
    false,
  ]);

  clock.setTimeZone('America/Los_Angeles');
  expect(timestampToLocalDate('2025-06-13T02:30:00Z')).toBe('2025-06-12');
  clock.set('2025-06-16T08:00');
  expect(getWeekOfPlan('2025-06-16'), 'a Monday west of Greenwich').toBe(1);
});

test('a week runs from Monday to Sunday', () => {
  const days = ['2025-06-08', '2025-06-09', '2025-06-15', '2025-06-16'];
  const records = days.map((day) => ({ day }));
  expect(getAdherenceRecordsForCurrentWeek(records)).toEqual([records[1], records[2]]);
  expect(['2025-06-22', '2025-06-23'].map(isDateInNextWeekOrEarlier)).toEqual([true, false]);
  expect(getRangeOfNextWeek()).toBe('Jun 16 - Jun 22');
});
