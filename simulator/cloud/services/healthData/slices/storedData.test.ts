import { expect, it } from 'vitest';

import { askAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

const { profileOf, recordsOf } = simulatedHealthData;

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
  await putWeight(63, '2025-06-02T10:00:00+02:00');
  await putWeight(64, '2025-06-02T08:00:00Z', 'another phone');
  await putWeight(60, '2025-06-01T08:00:00Z');

  expect(recordsOf('person-maya', 'Weight').slice(1)).toMatchObject([
    { amount: 60, timesWritten: 1 },
    { amount: 63, timesWritten: 2 },
    { amount: 64, timesWritten: 1 },
  ]);
  expect(recordsOf('person-jonas', 'Weight')).toHaveLength(1);
});

it('stores exactly the profile that it is sent', async () => {
  await askAs('maya', 'mutation { createOrUpdateUserProfile(input: { sex: Male }) { sex } }');
  expect(profileOf('person-maya')).toEqual({ sex: 'Male' });
});

it.each([
  ['ALL_DATA', true],
  ['ALL_DATA_AND_PROFILE', false],
])('after deleting %s, profile and measurements are there: %s', async (deletionScope, areThere) => {
  await askAs(
    'maya',
    `mutation ($input: StartDataDeletionExecutionInput!) {
      startDataDeletionExecution(input: $input) { status }
    }`,
    { input: { deletionScope, dataSource: 'Rivuze', initiationTime: new Date().toISOString() } },
  );

  expect(profileOf('person-maya') !== undefined).toBe(areThere);
  expect(recordsOf('person-maya').length > 0).toBe(areThere);
  expect(recordsOf('person-jonas')).toHaveLength(2);
});
