/*
 * These tests drive the tone sessions through the GraphQL API as the user maya, and reach into the
 * store directly where the API would refuse or hide something. The helpers build utterances and
 * conversations with hand-picked numbers, so each expected figure of a day can be worked out by
 * hand. One test checks the day's summary, one the versions and error codes, and one the delayed
 * deletion, for which the simulated clock is moved by hand.
 */
import { expect, it } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { askAs, startDeletionAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

/**
 * Direct access to the store, past the checks of the API: `putToneSession` changes a known session
 * where the mutation would refuse it.
 */
const { addToneDay, putToneSession, toneSessionsOf } = simulatedHealthData;

const scalar = (amount: number) => ({ amount, unit: 'Scalar' });
const vector = (...numbers: number[]) => ({ vector: numbers, unit: 'Scalar' });

/**
 * The id becomes the last digit of the seconds, so it has to be a single digit: "2" starts at
 * 10:00:02. Notability follows positivity, so 90 gives 0.9 and passes the threshold of 0.7, while
 * 60 gives 0.6 and doesn't.
 */
const utterance = (id: string, positivity: number, energy: number, durationMillis: number) => ({
  id,
  startTime: `2025-06-13T10:00:0${id}.000Z`,
  durationMillis,
  positivity,
  energy,
  // This vector stands for "delighted", then "happy".
  descriptorVector: [0.5, 0.9],
  confidence: 1,
  peBin: 0,
  activationNotability: 0,
  valenceNotability: positivity / 100,
  notabilityVersion: '0.0',
});

/**
 * The bins are passed in separately and needn't agree with the utterances, whose `peBin` is 0
 * throughout. That way the test shows that a day adds up the distributions as they were sent.
 */
function talk(id: string, utterances: ReturnType<typeof utterance>[], bins: number[]) {
  return {
    session: {
      id,
      startTime: '2025-06-13T10:00:00.000Z',
      endTime: '2025-06-13T10:01:00.000Z',
      dayString: '2025-06-13',
      localTimeOffset: 2,
      sessionSubtype: 'VbmLive',
      dataSource: { type: 'Rossel', identifier: 'VBM_RIVUZE', deviceMetadata: { model: 'P' } },
    },
    summary: {
      activation: scalar(50),
      valence: scalar(50),
      positivity: scalar(50),
      energy: scalar(50),
      activationConfidence: scalar(1),
      valenceConfidence: scalar(1),
      amountOfSpeech: scalar(60_000),
      sessionConfidence: scalar(1),
      numberOfUtterances: scalar(utterances.length),
      clusterVector: vector(),
      descriptorVector: vector(0.5, 0.9),
      vbm2DBin: vector(0),
      vbm2DBinDist: vector(...bins),
      descriptorOrder: vector(),
      utterances,
    },
  };
}

const put = (input: object) =>
  askAs(
    'maya',
    `mutation ($input: PutVbmSessionInput!) {
      putVbmSession(input: $input) { sessionOutput { id version } }
    }`,
    { input },
  );

/**
 * The id is fixed to "a", so only the version varies between calls.
 */
const remove = (version: string) =>
  askAs(
    'maya',
    `mutation ($input: DeleteVbmSessionInput!) { deleteVbmSession(input: $input) { id } }`,
    { input: { id: 'a', version } },
  );

const askForDay = (timeString: string) =>
  askAs(
    'maya',
    `query ($input: VbmDailySummaryInput!) {
      vbmDailySummary(input: $input) {
        sessions { id version sessionSummary { ... on VbmSessionSummary { descriptors } } }
        dailyAggregation {
          descriptors
          binMapping
          totalSessionsDurationMillis
          mostPositive { sessionId value time }
          lowestEnergy { sessionId value }
          positivitySummary { average { amount } }
          notableMoments { sessionId utterances { id } notableUtteranceIndices }
        }
      }
    }`,
    { input: { timeString } },
  );

it("makes a day's summary from the stored sessions", async () => {
  // The average positivity is weighted by duration: (20 × 1000 + 90 × 3000 + 60 × 1000) / 5000 =
  // 70. A plain mean would give 57.
  await put(
    talk('a', [utterance('1', 20, 40, 1000), utterance('2', 90, 60, 3000)], [1, 0, 2, 0, 0]),
  );
  // At 0.6, the notability of this utterance stays below the threshold, so only session "a" has a
  // notable moment.
  await put(talk('b', [utterance('3', 60, 10, 1000)], [0, 0, 1, 0, 4]));

  expect(await askForDay('2025-06-13')).toEqual({
    data: {
      vbmDailySummary: {
        sessions: ['a', 'b'].map((id) => ({
          id,
          version: '1',
          sessionSummary: { descriptors: ['delighted', 'happy'] },
        })),
        dailyAggregation: {
          descriptors: ['delighted', 'happy'],
          binMapping: [1, 0, 3, 0, 4],
          totalSessionsDurationMillis: 5000,
          mostPositive: { sessionId: 'a', value: 90, time: '2025-06-13T10:00:02.000Z' },
          lowestEnergy: { sessionId: 'b', value: 10 },
          positivitySummary: { average: { amount: 70 } },
          notableMoments: [
            {
              sessionId: 'a',
              utterances: [{ id: '1' }, { id: '2' }],
              notableUtteranceIndices: [1],
            },
          ],
        },
      },
    },
  });
  // The neighboring day has no sessions, which gives an empty list and null, not an aggregation
  // full of zeros.
  expect(await askForDay('2025-06-14')).toEqual({
    data: { vbmDailySummary: { sessions: [], dailyAggregation: null } },
  });
});

it('stores a session once, and deletes only the version that the caller knows', async () => {
  const session = talk('a', [], [0, 0, 0, 0, 0]);
  // Matches on the code alone; `toMatchObject` ignores the message and whatever else the error
  // carries.
  const codeOf = (code: string) => ({ errors: [{ extensions: { code } }] });
  expect(await put(session)).toEqual({
    data: { putVbmSession: { sessionOutput: { id: 'a', version: '1' } } },
  });
  expect(await put(session)).toMatchObject(codeOf('DuplicateEntryError'));

  // Storing the same session again behind the API's back raises its version to "2", so the "1"
  // that the caller knows is outdated.
  const [stored] = toneSessionsOf('person-maya');
  if (stored) putToneSession('person-maya', stored);
  expect(await remove('1')).toMatchObject({
    errors: [{ message: expect.stringContaining('Optimistic locking') }],
  });
  expect(toneSessionsOf('person-maya')).toHaveLength(1);
  await remove('2');
  // The session is gone by now, and its absence is noticed before any version is compared, so the
  // code is that of a missing entry.
  expect(await remove('2')).toMatchObject(codeOf('EntryNotFoundError'));
  expect(toneSessionsOf('person-maya')).toEqual([]);
});

it('loses the sessions three seconds after their deletion was asked for', async () => {
  addToneDay('person-maya', '2025-06-12');
  await startDeletionAs('maya', 'VBM_SESSIONS');
  // Asking for the deletion removes nothing yet: the four conversations that `addToneDay` makes by
  // default are still there.
  expect(toneSessionsOf('person-maya')).toHaveLength(4);
  simulatedPhone.clock.jump(3000);
  // Reading the sessions is what carries out the deletions that are due, so nothing else has to
  // run after the jump.
  expect(toneSessionsOf('person-maya')).toEqual([]);
});
