import * as v from 'valibot';

import { getRivuzeDataSource } from '#connectivity/profile';
import { isPfpUser } from '#fitness-plan/enrolment';
import {
  createTemporaryMeshLineClientForPersonId,
  defineMutation,
  type HealthDataClient,
  isRefusedForGood,
  meshLineClient,
  RecordType,
  Unit,
} from '#platform/health-data';
import { createSender, type OutboxItem } from '#platform/outbox';
import { userProfileContextValueBehaviorSubject } from '#platform/persons';
import { createUploads } from '#platform/uploads';
import { createCustomError, createLogger, describeError } from '#platform/utilities';

import { createVbcDataSource } from '../common';
import { NewManualWeightEntry } from './newRecords';
import { addRecords, personHistory, restoreHistory } from './personHistory';
import { MANUAL_ENTRY_FIELDS } from './records';
import { type ManualWeight, toHistoryRecord, waitingWeights } from './waitingWeights';

const log = createLogger('VbcScanStore');

/** The weight also becomes part of the profile, where the newest one counts. */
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

/** Stores a weight in the cloud, and in the phone's store. Storing it again changes nothing. */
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
      // If the answer can't be read, the weight is still stored, and a page of the history will
      // bring it.
      value.unnamed.add(entry.vbcSessionId);
      addRecords(value, [data.putVbcManualWeightEntry]);
      return value;
    },
  );
}

async function deliver({ content, personId }: OutboxItem<ManualWeight>): Promise<'refused' | void> {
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

const sender = createSender('Weights', () => {
  // Created now, and not when it's this round's turn: a deletion in between has to include these
  // weights.
  const uploads = createUploads('VBC');
  return waitingWeights.send((item) => uploads.send(() => deliver(item)));
});

export const keepSendingManualWeights = sender.keepSending;

/** An error whose text tells the person why their weight wasn't saved. */
const WeightNotWrittenError = createCustomError('WeightNotWrittenError');

/**
 * On a full phone, only the service can keep a weight. If that fails, the weight is removed, and
 * the person has to enter it again.
 */
async function sendUnwritten({ id, personId }: OutboxItem<ManualWeight>): Promise<void> {
  await sender.send();
  const { items } = await waitingWeights.read(personId);
  if (!waitingWeights.isInMemoryOnly() || !items.some((item) => item.id === id)) return;
  await waitingWeights.update(
    (contents) => ({ items: contents.items.filter((item) => item.id !== id) }),
    personId,
  );
  throw new WeightNotWrittenError('The disk is full.');
}

/** Keeps a weight and shows it at once. It's sent to the service as soon as possible. */
export async function addManualWeight(weight: ManualWeight): Promise<void> {
  await restoreHistory();
  await personHistory.load(
    async () => {
      const item = await waitingWeights.add(weight);
      if (waitingWeights.isInMemoryOnly()) await sendUnwritten(item);
    },
    (_, value) => {
      value.unnamed.add(weight.vbcSessionId);
      addRecords(value, [toHistoryRecord(weight)]);
      return value;
    },
  );
  void sender.send();
}
