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
  // Of now, and not of the round's turn: a deletion that comes in between means what waits, too.
  const uploads = createUploads('VBC');
  return waitingWeights.send((item) => uploads.send(() => deliver(item)));
});

export const keepSendingManualWeights = sender.keepSending;

/** Its text tells the person why. */
const WeightNotWrittenError = createCustomError('WeightNotWrittenError');

/** On a full phone only the service can keep it. If it doesn't, it's taken back, to be entered again. */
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

/** Keeps and shows it at once. The service gets it as soon as it can. */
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
