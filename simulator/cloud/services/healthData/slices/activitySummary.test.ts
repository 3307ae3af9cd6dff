/*
 * Checks the activity summaries by asking through GraphQL as an account and comparing the answer
 * with totals worked out from the simulated people. A hook fixes the zone and the clock before
 * every test, and the expected days, weeks and months follow from that moment. Step values are
 * summed from `stepsOn`, so no generated number is written down here. The cases cover the running
 * week, a month with gaps, a day of 25 hours, periods without data, malformed periods and the
 * range of weekly points.
 */
import { DateTime, Settings } from 'luxon';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { stepsOn } from '#simulator/people';

import { askAs } from '../askAs';

const DAYS =
  'steps { average } stepsDailyBreakdown { dataPoints { timeString sparseIndex value } }';
const SELECTIONS = {
  Day: '... on DailyActivitySummary { steps { amount unit } stepsBreakdown { dataPoints { timeString sparseIndex } } }',
  Week: `... on WeeklyActivitySummary { ${DAYS} }`,
  Month: `... on MonthlyActivitySummary { ${DAYS} }`,
};

/**
 * The period is used twice: it picks the inline fragment, which a union needs before its fields
 * can be selected, and it goes along as the input. A fragment for another member of the union
 * would leave the answer without fields.
 */
function askSummary(accountId: string, period: keyof typeof SELECTIONS, timeString: string) {
  const query = `query ($input: PeriodInput!) { activitySummary(input: $input) { ${SELECTIONS[period]} } }`;
  return askAs(accountId, query, { input: { period, timeString } });
}

const answerWith = (activitySummary: object) => ({ data: { activitySummary } });

/**
 * Takes the person's id ("person-maya"), whereas the requests take the account's ("maya"). The
 * date is read as midnight in luxon's default zone, so this has to run inside a test, after the
 * hook has set that zone.
 */
function stepsOf(personId: string, date: string) {
  return stepsOn(personId, DateTime.fromISO(date)).reduce((sum, slot) => sum + slot.steps, 0);
}

beforeEach(() => {
  // Set before the clock, because the time below has no offset and is read in this zone: 20:00 in
  // Los Angeles is 04:00 UTC on 3 January.
  Settings.defaultZone = 'America/Los_Angeles';
  // It is Saturday evening in the phone's zone, and already Sunday in UTC.
  vi.useFakeTimers({ now: DateTime.fromISO('2027-01-02T20:00').toMillis() });
});

afterEach(() => {
  Settings.defaultZone = 'system';
  vi.useRealTimers();
});

it.each(['maya', 'jonas'])('gives %s their own week, from Monday to today', async (accountId) => {
  const dates = [
    '2026-12-28',
    '2026-12-29',
    '2026-12-30',
    '2026-12-31',
    '2027-01-01',
    '2027-01-02',
  ];
  const dataPoints = dates.map((timeString, sparseIndex) => ({
    timeString,
    sparseIndex,
    value: stepsOf(`person-${accountId}`, timeString),
  }));
  // Sunday has not begun on the phone, so the week has six points and its average divides by 6,
  // not by 7.
  const sum = dataPoints.reduce((total, { value }) => total + value, 0);

  expect(await askSummary(accountId, 'Week', '2026-W53')).toEqual(
    answerWith({ steps: { average: sum / 6 }, stepsDailyBreakdown: { dataPoints } }),
  );
});

it('leaves out the days of a month on which nothing was recorded', async () => {
  // `toMatchObject` still compares the length of arrays, so exactly these eight points may come.
  // Counted from 0, they are 24 to 31 October.
  const dataPoints = [23, 24, 25, 26, 27, 28, 29, 30].map((sparseIndex) => ({ sparseIndex }));
  expect(await askSummary('maya', 'Month', '2026-10')).toMatchObject(
    answerWith({ stepsDailyBreakdown: { dataPoints } }),
  );
});

it('breaks a day down by the 24 hours on the wall, also when the clocks go back', async () => {
  // On this date Los Angeles has the hour from 1 to 2 twice. Both share the point with index 1,
  // and the "Z" follows the hour on the wall, not one in UTC.
  const dataPoints = Array.from({ length: 24 }, (_, hour) => ({
    timeString: `2026-11-01T${String(hour).padStart(2, '0')}:00:00.000Z`,
    sparseIndex: hour,
  }));
  expect(await askSummary('maya', 'Day', '2026-11-01')).toEqual(
    answerWith({
      steps: { amount: stepsOf('person-maya', '2026-11-01'), unit: 'Count' },
      stepsBreakdown: { dataPoints },
    }),
  );
});

it.each([
  ['Day', '2027-01-03', 'stepsBreakdown'],
  ['Week', '2026-W01', 'stepsDailyBreakdown'],
  ['Month', '2027-02', 'stepsDailyBreakdown'],
] as const)('has no steps for the %s %s', async (period, timeString, breakdown) => {
  expect(await askSummary('maya', period, timeString)).toEqual(
    answerWith({ steps: null, [breakdown]: { dataPoints: [] } }),
  );
});

it.each([
  ['Day', '2026-02-30'],
  ['Day', '2026-12'],
  ['Week', '2027-W53'],
  ['Week', '2026-12-21'],
  ['Month', '2026-13'],
] as const)('knows no %s "%s"', async (period, timeString) => {
  expect(await askSummary('maya', period, timeString)).toMatchObject({
    data: { activitySummary: null },
    errors: [{ message: expect.stringContaining(`"${timeString}" is no ${period}`) }],
  });
});

it.each([
  ['maya', [45, 46, 47, 48, 49, 50, 51, 52]],
  ['jonas', [50, 51, 52]],
] as const)("gives %s's whole weeks a believable number of points", async (accountId, weeks) => {
  const query = `query ($input: PeriodInput!) {
    activitySummary(input: $input) { ... on WeeklyActivitySummary { activityCompositeScore { sum } } }
  }`;
  const believable = expect.toSatisfy((points: number) => points >= 80 && points <= 700);

  for (const week of weeks) {
    const input = { period: 'Week', timeString: `2026-W${week}` };
    expect(await askAs(accountId, query, { input })).toEqual(
      answerWith({ activityCompositeScore: { sum: believable } }),
    );
  }
});
