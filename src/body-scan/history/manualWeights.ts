import * as v from 'valibot';

import { getRivuzeDataSource } from '#connectivity/profile';
import {
  createTemporaryMeshLineClientForPersonId,
  defineMutation,
  type HealthDataClient,
  isRefusedForGood,
  meshLineClient,
  RecordType,
  Unit,
} from '#platform/health-data';
import type { OutboxItem } from '#platform/outbox';
import { userProfileContextValueBehaviorSubject } from '#platform/persons';
import {
  createLogger,
  describeError,
  isKnownToBeOffline,
  ONE_MINUTE_MS,
} from '#platform/utilities';

import { createVbcDataSource } from '../common';
import { NewManualWeightEntry } from './newRecords';
import { addRecords, personHistory, restoreHistory } from './personHistory';
import { MANUAL_ENTRY_FIELDS } from './records';
import { type ManualWeight, toHistoryRecord, waitingWeights } from './waitingWeights';

const log = createLogger('VbcScanStore');

/** The weight is part of the profile, too, where the newest one counts. */
const PutVbcManualWeightEntry = defineMutation({
  document: /* GraphQL */ `
    mutation PutVbcManualWeightEntry(
      $input: PutVbcManualWeightEntryInput!
      $weight: BatchPutQuantityRecordsInput!
    ) {
      batchPutQuantityRecords(input: $weight) { id }
      putVbcManualWeightEntry(input: $input) { ${MANUAL_ENTRY_FIELDS} }
    }
  `,
  variables: v.object({
    input: NewManualWeightEntry,
    weight: v.object({ records: v.array(v.looseObject({ amount: v.number() })) }),
  }),
  answer: v.object({ putVbcManualWeightEntry: v.unknown() }),
});

/** Also brings the entry into the store. The same again changes nothing. */
export async function storeManualWeightEntry(
  entry: NewManualWeightEntry,
  client: HealthDataClient = meshLineClient,
): Promise<void> {
  const { startTime, endTime, userMetadata } = entry;
  const weight = {
    dataSource: getRivuzeDataSource(),
    type: RecordType.Weight,
    amount: userMetadata.weightKg,
    unit: Unit.Mass_Kilograms,
    startTime,
    endTime,
  };
  await restoreHistory();
  await personHistory.load(
    () =>
      client.mutate({
        mutation: PutVbcManualWeightEntry,
        variables: { input: entry, weight: { records: [weight] } },
      }),
    ({ data }, value) => {
      // If that can't be read, it is stored all the same, and a page of the history will bring it.
      value.unnamed.add(entry.vbcSessionId);
      addRecords(value, [data.putVbcManualWeightEntry]);
      return value;
    },
  );
}

async function deliver({ content, personId }: OutboxItem<ManualWeight>): Promise<'refused' | void> {
  // Loaded late: the plan's own code reads the scans.
  const { isPfpUser } = await import('#fitness-plan');
  const entry = { ...content, dataSource: createVbcDataSource(await isPfpUser()) };
  try {
    await storeManualWeightEntry(entry, createTemporaryMeshLineClientForPersonId(personId));
  } catch (error) {
    if (!isRefusedForGood(error)) throw error;
    log.error(`A weight is refused: ${describeError(error)}`);
    return 'refused';
  }
  void userProfileContextValueBehaviorSubject.getValue().refreshUserProfile();
}

let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Sends what the current person has entered and the service doesn't know yet. */
export async function sendManualWeights(): Promise<void> {
  clearTimeout(nextTry);
  try {
    await waitingWeights.send(deliver);
  } catch (error) {
    log.warn(`A weight waits: ${describeError(error)}`);
    // Nobody tells when a service is well again.
    if (await isKnownToBeOffline()) return;
    nextTry = setTimeout(() => void sendManualWeights(), ONE_MINUTE_MS);
  }
}

/** Keeps and shows it at once. The service gets it as soon as it can. */
export async function addManualWeight(weight: ManualWeight): Promise<void> {
  await restoreHistory();
  await personHistory.load(
    () => waitingWeights.add(weight),
    (_, value) => {
      value.unnamed.add(weight.vbcSessionId);
      addRecords(value, [toHistoryRecord(weight)]);
      return value;
    },
  );
  void sendManualWeights();
}
