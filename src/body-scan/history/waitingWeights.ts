import * as v from 'valibot';

import { createOutbox } from '#platform/outbox';
import { createLogger, describeError } from '#platform/utilities';

import { NewManualWeightEntry } from './newRecords';
import type { HistoryRecord } from './records';

const log = createLogger('VbcScanStore');

/** A weight without its source, which is added when it's sent. */
const ManualWeight = v.omit(NewManualWeightEntry, ['dataSource']);
export type ManualWeight = v.InferOutput<typeof ManualWeight>;

/** Weights that the person has entered, but the service doesn't know yet. */
export const waitingWeights = createOutbox({ name: 'bodyScanWeights', content: ManualWeight });

/** Gives a weight in the form in which the history will name it. */
export const toHistoryRecord = ({ userMetadata, ...weight }: ManualWeight): HistoryRecord => ({
  ...weight,
  __typename: 'VbcManualWeightEntry',
  userMetadataVbcRecordHistory: userMetadata,
});

export async function readWaitingWeights(): Promise<HistoryRecord[]> {
  try {
    const { items } = await waitingWeights.read();
    return items.map(({ content }) => toHistoryRecord(content));
  } catch (error) {
    log.error(`The weights that wait can't be read: ${describeError(error)}`);
    return [];
  }
}
