/*
 * Tests activity sessions from the outside, by sending GraphQL requests as a person and then
 * looking at the answer, the session store or both. Nearly all start from `RUN`, sent by `create`.
 * They expect a first version or an empty store, so state must not carry over from one test to the
 * next.
 */
import { expect, it } from 'vitest';

import { askAs, startDeletionAs } from '../askAs';
import { putRecords } from '../recordStore';
import { sessionsOf } from '../sessionStore';

/**
 * Lasts 30 minutes. At an offset of 2 hours it starts at 00:30 on June 13, a day later than in
 * UTC.
 */
const RUN = {
  id: 'run',
  startTime: '2025-06-12T22:30:00Z',
  endTime: '2025-06-12T23:00:00Z',
  sessionSubtype: 'Running',
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze', identifier: '' },
};

const create = (changes?: object) =>
  askAs(
    'maya',
    `mutation ($input: ManualCreateActivitySessionInput!) {
      manualCreateActivitySession(input: $input) { version sessionSubtype dayString }
    }`,
    { input: { ...RUN, ...changes } },
  );

it('answers a known id with the stored session, on its own day', async () => {
  await create();
  // The second request differs in its subtype, so `Running` and version 1 show that it changed
  // nothing.
  expect(await create({ sessionSubtype: 'Yoga' })).toEqual({
    data: {
      manualCreateActivitySession: {
        version: '1',
        sessionSubtype: 'Running',
        dayString: '2025-06-13',
      },
    },
  });
});

// An end before the start, an end equal to it, and movements that cannot be read.
it.each([
  { endTime: '2025-06-12T22:00:00Z' },
  { endTime: RUN.startTime },
  { workoutsAIMovementsV2: { status: 'Available' } },
])('stores no session with %j', async (changes) => {
  expect(await create(changes)).toHaveProperty('errors');
  // The error alone would not show that the checks run before anything is stored.
  expect(sessionsOf('person-maya')).toEqual([]);
});

it("keeps a person's sessions from others", async () => {
  await create();
  // Id and version are right, so the refusal can come from the person alone.
  const answer = await askAs(
    'jonas',
    'mutation { manualDeleteActivitySession(input: { id: "run", version: "1" }) { id } }',
  );
  expect(answer).toHaveProperty('errors');
  expect(sessionsOf('person-maya')).toHaveLength(1);
});

it.each([
  ['ALL_DATA', 0],
  ['VBC_SCANS', 1],
])('after deleting %s has %i sessions', async (scope, count) => {
  await create();
  await startDeletionAs('maya', scope);
  expect(sessionsOf('person-maya')).toHaveLength(count);
});

// The session's 30 minutes limit what counts: 10 minutes earn 14 points, while 99 earn 42, as 30
// would at the same 1.4 a minute. The graph has two points a minute, hence 20 and 60.
it.each([
  ['Running', 0, { scoreType: 'Activity', sessionScore: { amount: 0 }, heartRateGraph: null }],
  ['Running', 10, { sessionScore: { amount: 14 }, heartRateGraph: { dataPoints: { length: 20 } } }],
  ['Running', 99, { sessionScore: { amount: 42 }, heartRateGraph: { dataPoints: { length: 60 } } }],
  ['Meditation', 99, { scoreType: 'None', sessionScore: null }],
])(
  'judges a live %s by the %i minutes that the band has told of',
  async (kind, minutes, figures) => {
    // The minutes are carried by `amount`, in milliseconds, and not by the record's times, which
    // are equal.
    const record = {
      __typename: 'ConcreteQuantityRecord',
      type: 'ActivityIntensityDuration',
      dataSource: { type: 'Rossel', identifier: 'band' },
      startTime: RUN.startTime,
      endTime: RUN.startTime,
      amount: minutes * 60_000,
    };
    // For 0 minutes there is no record at all, rather than one with an amount of 0.
    if (minutes > 0) putRecords('person-maya', [record]);
    const live = { creationType: 'LiveWorkout', activitySessionOrigin: 'ActivityDomain' };
    await create({ ...live, sessionSubtype: kind });

    const answer = await askAs(
      'maya',
      `{ session(id: "run") { sessionSummary { ... on ActivitySessionSummary {
      scoreType sessionScore { amount } heartRateGraph { dataPoints { value } }
    } } } }`,
    );
    expect(answer).toMatchObject({ data: { session: { sessionSummary: figures } } });
  },
);
