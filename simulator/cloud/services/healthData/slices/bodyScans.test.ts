/*
 * Writes and reads body scans through GraphQL, with the simulator's own functions for filling the
 * store and looking into it. One test is about writing the same session twice, the other follows
 * the paging tokens through a history that grows between two requests.
 */
import * as v from 'valibot';
import { expect, it } from 'vitest';

import { askAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

const { addBodyScans, bodyScansOf } = simulatedHealthData;

/**
 * Every scan has the same times, so the session id alone tells two of them apart.
 */
const put = (vbcSessionId: string, amount: number) =>
  askAs(
    'maya',
    `mutation ($input: PutVisualBodyCompositionInput!) {
      putVisualBodyComposition(input: $input) { vbcSessionId amount assets { descriptor } }
    }`,
    {
      input: {
        vbcSessionId,
        dataSource: { type: 'Rivuze', identifier: 'Rivuze' },
        startTime: '2025-06-13T13:00:00Z',
        endTime: '2025-06-13T13:00:00Z',
        userMetadata: { sex: 'Female', ageInYears: 34, heightMeters: 1.68, weightKg: 61.5 },
        amount,
        unit: 'Percentage',
        assets: [{ assetId: `${vbcSessionId}-front`, descriptor: 'front' }],
      },
    },
  );

/**
 * Parsing throws if the answer holds errors instead of a history. The results are loose, because
 * the tests look at fields beyond the session id.
 */
const History = v.object({
  data: v.object({
    vbcRecordHistory: v.object({
      vbcResult: v.array(v.looseObject({ vbcSessionId: v.string() })),
      paginationToken: v.object({ nextToken: v.nullable(v.string()) }),
    }),
  }),
});

/**
 * Null as token asks for the newest page. Without a limit the service's usual page size applies.
 */
async function askForPage(pagingToken: string | null, limit?: number) {
  const answer = await askAs(
    'maya',
    `query ($input: VbcRecordHistoryInput!) {
      vbcRecordHistory(input: $input) {
        vbcResult {
          __typename
          ... on VbcRecord {
            vbcSessionId
            amount
            dataSource { identifier }
            userMetadata { weightKg }
            circumferenceData { bmi { amount } }
            assets { assetId }
          }
          ... on VbcManualWeightEntry {
            vbcSessionId
            userMetadataVbcRecordHistory { weightKg }
            bmi { amount }
          }
        }
        paginationToken { nextToken }
      }
    }`,
    { input: { pagingToken, limit } },
  );
  return v.parse(History, answer).data.vbcRecordHistory;
}

it('stores a scan once, and another one of the same moment beside it', async () => {
  await put('a', 25);
  // The repeated write brings 30 but is answered with the 25 already stored, and below it doesn't
  // count as a second writing.
  expect(await put('a', 30)).toMatchObject({ data: { putVisualBodyComposition: { amount: 25 } } });
  await put('b', 26);
  expect(bodyScansOf('person-maya')).toMatchObject([{ amount: 25 }, { amount: 26 }]);
  expect(bodyScansOf('person-maya')).toMatchObject([{ timesWritten: 1 }, { timesWritten: 1 }]);
});

it('leads through the whole history, also when a scan is added meanwhile', async () => {
  addBodyScans('person-maya', 12);
  const first = await askForPage(null);
  // The new scan sorts before everything on the first page. Paging by position would now push the
  // tenth scan onto the second page and repeat it.
  await put('new', 25);
  const second = await askForPage(first.paginationToken.nextToken);

  expect([first.vbcResult.length, second.vbcResult.length]).toEqual([10, 2]);
  expect(second.paginationToken.nextToken).toBeNull();
  // Twelve different ids on pages of 10 and 2 mean that no scan came twice, and none was skipped.
  expect(
    new Set([...first.vbcResult, ...second.vbcResult].map((one) => one.vbcSessionId)).size,
  ).toBe(12);

  // The added history has gaps at fixed places, so that a client meets each kind of missing part
  // on its first page.
  const { vbcResult } = first;
  expect(vbcResult[2]).toMatchObject({ __typename: 'VbcManualWeightEntry' });
  expect(vbcResult[4]).toMatchObject({ circumferenceData: null });
  expect(vbcResult[6]).toMatchObject({ dataSource: null });
  expect(vbcResult[8]).toMatchObject({ assets: null });
  expect(vbcResult[9]).toMatchObject({ userMetadata: null });
  // The new scan is in the history after all, as its newest record.
  expect((await askForPage(null, 1)).vbcResult).toMatchObject([{ vbcSessionId: 'new' }]);
});
