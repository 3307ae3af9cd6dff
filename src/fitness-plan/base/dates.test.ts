/*
 * Checks how days and weeks are counted in the phone's local time and from a plan's start date.
 * The clock is set to half an hour before midnight for each test, where a small error in the time
 * zone would already change the day. The functions for the plan's week come from the plan's own
 * entry point and are checked together with the helpers of this folder, which build on them.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  getAdherenceRecordsForCurrentWeek,
  getWeekOfPlan,
  pfpActionCreators,
  type PfpLatestPlan,
} from '#fitness-plan';
import { simulatedPhone } from '#simulator/phone';

import { startPlanStore } from '../plan.fixtures';
import {
  daysBetweenDates,
  getDayOfPlan,
  getRangeOfNextWeek,
  isDateInNextWeekOrEarlier,
  isDateInThePastOrToday,
  isDateToday,
  timestampToLocalDate,
} from './dates';
import { dispatchPFPAction } from './dispatchPFPAction';

const { clock } = simulatedPhone;

beforeEach(() => clock.set('2025-06-13T23:30'));

test.each([
  // This plan starts on a Friday.
  ['2025-06-13', '2025-06-13', 1, 1],
  ['2025-06-13', '2025-06-19', 1, 7],
  ['2025-06-13', '2025-06-20', 2, 8],
  // This is the last day of a plan of twelve weeks.
  ['2025-06-13', '2025-09-04', 12, 84],
  // This is the day before the plan's start.
  ['2025-06-16', '2025-06-15', 1, 0],
  // Between these days the clocks have changed.
  ['2025-10-20', '2025-10-27', 2, 8],
])('of a plan from %s on, %s is in week %i and day %i', (startDate, today, week, day) => {
  // Just after midnight and just before the next one the numbers must be the same, since calendar
  // days count and not spans of 24 hours.
  for (const time of ['00:01', '23:59']) {
    clock.set(`${today}T${time}`);
    expect([getWeekOfPlan(startDate), getDayOfPlan(startDate)]).toEqual([week, day]);
  }
});

test('days are those of the phone, wherever it is', () => {
  // At 22:30 UTC it's past midnight on this phone, so the day is already June 14. Text and epoch
  // milliseconds must agree on that.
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
  // Los Angeles is seven hours behind UTC in June, so there it's still 19:30 on June 12.
  expect(timestampToLocalDate('2025-06-13T02:30:00Z')).toBe('2025-06-12');
  clock.set('2025-06-16T08:00');
  expect(getWeekOfPlan('2025-06-16'), 'a Monday west of Greenwich').toBe(1);
});

test('a week has seven days from that on which the plan began', async () => {
  await startPlanStore();
  // The plan has started on the Wednesday before.
  const startDate = '2025-06-04';
  const plan = { id: 'plan', startDate, status: 'ACTIVE' } satisfies PfpLatestPlan;
  dispatchPFPAction(pfpActionCreators.saveLatestPlan(plan));
  const records = ['2025-06-10', '2025-06-11', '2025-06-17', '2025-06-18'].map((day) => ({ day }));
  // The call passes no start date, so the plan has to be saved first. June 13 is that plan's day
  // 10, in its week 2 from June 11 to 17; the first and last record lie just outside.
  expect(getAdherenceRecordsForCurrentWeek(records)).toEqual([records[1], records[2]]);

  const isSoon = (day: string) => isDateInNextWeekOrEarlier(startDate, day);
  // The next week is the plan's week 3, from June 18 to 24. June 25 opens week 4 and is too late.
  expect(['2025-06-24', '2025-06-25'].map(isSoon)).toEqual([true, false]);
  expect(getRangeOfNextWeek(startDate)).toBe('Jun 18 – 24');
});
