/*
 * Sends a band's steps through the mutation, then looks at them twice: in the day's summary, and
 * in the record store. It also checks that one bad point keeps a whole call from being stored, and
 * what a day answers as its resting heart rate.
 */
import { expect, test } from 'vitest';

import { askAs } from '../askAs';
import { recordsOf } from '../recordStore';

/**
 * It is noon at the offset of 2 hours that `putSteps` sends.
 */
const NOON = '2025-06-13T10:00:00.000Z';

function putSteps(quantityDataPoints: object[]) {
  const record = { type: 'Steps', unit: 'Count', localTimeOffset: 2, quantityDataPoints };
  return askAs(
    'maya',
    'mutation ($input: PutQuantityDataPointsInput!) { putQuantityDataPoints(input: $input) { id } }',
    {
      input: {
        dataSource: { type: 'Rossel', identifier: 'A' },
        recordQuantityDataPoints: [record],
      },
    },
  );
}

async function stepsOfTheDay() {
  const answer = await askAs(
    'maya',
    `{ activitySummary(input: { timeString: "2025-06-13", period: Day }) {
      ... on DailyActivitySummary { steps { amount } }
    } }`,
  );
  return Number(/"amount":(\d+)/.exec(JSON.stringify(answer))?.[1]);
}

test("a band's steps take the place of the history's for the same minutes, and else add to them", async () => {
  // A count of 0 first displaces the history's steps for these minutes, so that `before` is a base
  // without them.
  await putSteps([{ amount: 0, startTime: NOON }]);
  const before = await stepsOfTheDay();

  // The first point replaces the 0 of the same instant, and the second, a millisecond later, adds
  // to it: 100 + 7 = 107. The third is at 23:59:59.999 on 12 June by the band's offset, so it
  // counts for the day before.
  await putSteps([
    { amount: 100, startTime: NOON },
    { amount: 7, startTime: '2025-06-13T10:00:00.001Z' },
    { amount: 9, startTime: '2025-06-12T21:59:59.999Z' },
  ]);
  expect(await stepsOfTheDay()).toBe(before + 107);
  // The records come by time, so the one at noon, written twice, is in the middle.
  expect(recordsOf('person-maya', 'Steps').map((one) => one.timesWritten)).toEqual([1, 2, 1]);
});

test.each([
  ['too many points', Array.from({ length: 1001 }, () => ({ amount: 1, startTime: NOON }))],
  ['a point without an amount', [{ startTime: NOON }]],
  ['a time that is none', [{ amount: 1, startTime: 'noon' }]],
])('a call with %s is refused whole', async (_, points) => {
  // The good point goes first, to show that it isn't stored before the bad one is found.
  expect(await putSteps([{ amount: 1, startTime: NOON }, ...points])).toHaveProperty('errors');
  expect(recordsOf('person-maya', 'Steps')).toEqual([]);
});

// A precision of -1 accepts less than 5 to either side of 55.
test.each([
  ['2025-06-13', { amount: expect.closeTo(55, -1), unit: 'BeatsPerMinute' }],
  ['2020-06-13', null],
])('the resting heart rate on %s', async (dayString, calorieRestingHeartRate) => {
  const query = `query DeviceAlgorithmInput($input: DeviceAlgorithmQueryInput!) {
    deviceAlgorithmInput(input: $input) { calorieRestingHeartRate { amount unit } }
  }`;
  expect(await askAs('maya', query, { input: { dayString } })).toEqual({
    data: { deviceAlgorithmInput: { calorieRestingHeartRate } },
  });
});
