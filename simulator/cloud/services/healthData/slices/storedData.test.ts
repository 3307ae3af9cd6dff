/*
 * Checks how stored records and profiles are replaced and deleted. Changes are mostly made through
 * GraphQL as Maya, and the results are read directly from the simulated service. Jonas's data
 * serves as the control that another person is left alone. The last test moves the simulated clock
 * to see a delayed deletion before and after it takes effect.
 */
import { expect, it } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { askAs, startDeletionAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

const { deletionsOf, profileOf, putRecords, recordsOf, setDeletionDelay } = simulatedHealthData;
const { clock } = simulatedPhone;

/**
 * A weight is a single moment, so start and end are the same. The identifier tells one source from
 * another.
 */
function putWeight(amount: number, startTime: string, identifier = 'phone') {
  const record = { type: 'Weight', unit: 'Mass_Kilograms', amount, startTime, endTime: startTime };
  return askAs(
    'maya',
    `mutation ($input: BatchPutQuantityRecordsInput!) {
      batchPutQuantityRecords(input: $input) { id type startTime endTime amount unit }
    }`,
    { input: { records: [{ ...record, dataSource: { type: 'Rivuze', identifier } }] } },
  );
}

it('replaces a record of the same source, type and instant, and counts it', async () => {
  await putWeight(62, '2025-06-02T08:00:00Z');
  // 10:00 at +02:00 is 08:00 UTC, the same instant as the write before, so 63 replaces 62 and its
  // count becomes 2. The next write differs only in its source and is kept beside it.
  await putWeight(63, '2025-06-02T10:00:00+02:00');
  await putWeight(64, '2025-06-02T08:00:00Z', 'another phone');
  await putWeight(60, '2025-06-01T08:00:00Z');

  // Skips the weight that was there before these writes. The 60 comes first although it was
  // written last, because the list is ordered by start time.
  expect(recordsOf('person-maya', 'Weight').slice(1)).toMatchObject([
    { amount: 60, timesWritten: 1 },
    { amount: 63, timesWritten: 2 },
    { amount: 64, timesWritten: 1 },
  ]);
  expect(recordsOf('person-jonas', 'Weight')).toHaveLength(1);
});

it('stores exactly the profile that it is sent', async () => {
  // Maya starts with six fields, so this also shows that the five left out are removed.
  await askAs('maya', 'mutation { createOrUpdateUserProfile(input: { sex: Male }) { sex } }');
  expect(profileOf('person-maya')).toEqual({ sex: 'Male' });
});

it.each([
  ['ALL_DATA', true],
  ['ALL_DATA_AND_PROFILE', false],
])('after deleting %s, profile and measurements are there: %s', async (deletionScope, areThere) => {
  await startDeletionAs('maya', deletionScope);

  expect(profileOf('person-maya') !== undefined).toBe(areThere);
  expect(recordsOf('person-maya').length > 0).toBe(areThere);
  // Both of Jonas's records have to outlast either deletion of Maya's.
  expect(recordsOf('person-jonas')).toHaveLength(2);
});

it('deletes after the time that was set, and only what is older than the request', async () => {
  // A function, so that each check reads the store again after the clock has moved.
  const scans = () => recordsOf('person-maya', 'VisualBodyComposition');
  function scan() {
    const startTime = new Date().toISOString();
    putRecords('person-maya', [
      {
        __typename: 'VbcRecord',
        type: 'VisualBodyComposition',
        dataSource: { type: 'Rivuze', identifier: 'phone' },
        startTime,
        endTime: startTime,
      },
    ]);
  }
  // Ten minutes, which the two jumps of five minutes below add up to. The first scan is made
  // before the request and the second halfway through the wait.
  setDeletionDelay(600_000);
  scan();
  await startDeletionAs('maya', 'VBC_SCANS');
  clock.jump(300_000);
  scan();
  expect(scans()).toHaveLength(2);
  expect(deletionsOf('person-maya')).toMatchObject([{ status: 'IN_PROGRESS' }]);

  clock.jump(300_000);
  // The deletion is now due and takes the first scan. The second is five minutes younger than the
  // request, so it stays.
  expect(scans()).toHaveLength(1);
  expect(deletionsOf('person-maya')).toMatchObject([{ status: 'SUCCESS' }]);
});
