/*
 * Asks for sleep summaries as Maya through GraphQL and compares them with the simulated people's
 * own nights. The clock is held at one afternoon, so that the night under test has already ended.
 * The later cases set a trouble for that day and check how the daily summary changes.
 */
import { DateTime } from 'luxon';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { nightEndingOn } from '#simulator/people';

import { askAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

beforeEach(() => {
  vi.useFakeTimers({ now: DateTime.fromISO('2026-12-25T15:00').toMillis() });
});

// Gives the real clock back, so that the fixed time does not reach beyond a test.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The summary is a union, so each caller passes its selection as an inline fragment on the type
 * that it expects.
 */
const askSummary = (timeString: string, period: string, selection: string) =>
  askAs('maya', `query ($input: PeriodInput!) { sleepSummary(input: $input) { ${selection} } }`, {
    input: { timeString, period },
  });

it('has a night under the day on which it ended, and in its week', async () => {
  const night = nightEndingOn('person-maya', DateTime.fromISO('2026-12-25'));
  // The expected duration is the plain difference between end and start, in milliseconds.
  const inBedDuration = { amount: Number(night?.end) - Number(night?.start) };

  expect(
    await askSummary(
      '2026-12-25',
      'Day',
      '... on DailySleepSummary { inBedDuration { amount } stageIntervals { stage } }',
    ),
  ).toMatchObject({
    data: { sleepSummary: { inBedDuration, stageIntervals: { length: night?.stages.length } } },
  });
  // Week 52 of 2026 runs from 21 to 27 December, so the 25th is one of its points. The other days
  // are left open by arrayContaining.
  expect(
    await askSummary(
      '2026-W52',
      'Week',
      '... on WeeklySleepSummary { inBedDurationDataPoints { timeString data { amount } } }',
    ),
  ).toMatchObject({
    data: {
      sleepSummary: {
        inBedDurationDataPoints: expect.arrayContaining([
          { timeString: '2026-12-25', data: inBedDuration },
        ]),
      },
    },
  });
});

const GATED = { __typename: 'GenericGatedFeature' };

// Each row names a trouble and only the fields that it should change; toMatchObject ignores the
// rest. In the last row the summary itself is null.
it.each([
  ['gated', { averageTemperature: GATED, skinTemperature: GATED }],
  ['without a baseline', { temperatureNeedsBaseline: true, sleepScore: { unit: 'Scalar' } }],
  ['without stages', { isSimplifiedSleep: true, remSleepDuration: null }],
  ['switched off', { sleepScore: null, sleepSummaryFeatures: { sleepScore: { enabled: false } } }],
  ['no summary', null],
] as const)('can be %s', async (trouble, expected) => {
  // Set for the same day string that the query asks for, since the resolver passes that string on
  // when it applies troubles.
  simulatedHealthData.setSleepTrouble(trouble, '2026-12-25');
  const { data } = await askSummary(
    '2026-12-25',
    'Day',
    `... on DailySleepSummary {
      isSimplifiedSleep temperatureNeedsBaseline sleepScore { unit } remSleepDuration { unit }
      sleepSummaryFeatures { sleepScore { enabled } }
      averageTemperature { __typename } skinTemperature { __typename }
    }`,
  );
  expect(data).toMatchObject({ sleepSummary: expected });
});
