import { getPlatformName, type BandUpload } from '#native';
import { BuildInfo, toError } from '#platform/utilities';

import {
  mutationGenerationWorkflow,
  type MutationCall,
} from '../mutations/mutationGenerationWorkflow';
import { chunk } from '../workflow/lists';
import { isFailure } from '../workflow/Workflow';
import { reportWorkflow } from './reporting';
import type { SyncOrigin } from './UploadProgress';

export const BATCH_MAXIMA = {
  maxQuantityDataPointInputs: 1000,
  maxRecordQuantityDataPointsInput: 20,
  maxPutSleepBiometricEventInput: 100,
  maxSleepMovementSummaryInputs: 100,
  maxBatchPutSleepEventInputs: 100,
  maxActivityIntensityEventInputs: 100,
  maxActivityClassificationEventInputs: 100,
};

/**
 * The maximum length of the batches' text in a portion. This is about a day's records, which even a
 * slow phone processes quickly.
 */
const PORTION_LENGTH = 50_000;

/**
 * The maximum of calls at once. Together they have some 250 kB, which a weak network can send
 * within a request's time limit.
 */
const MOST_AT_ONCE = 10;

/**
 * Splits the data of a long absence into portions of a day, each like a sync of its own, as all at
 * once would block the screen. The same trace is always split in the same places.
 */
export function cutIntoPortions(upload: BandUpload): BandUpload[] {
  const portions: BandUpload['batches'][] = [];
  let length = Infinity;
  for (const batch of upload.batches) {
    length += batch.fitnessData.length;
    if (length > PORTION_LENGTH) {
      portions.push([]);
      length = batch.fitnessData.length;
    }
    portions.at(-1)?.push(batch);
  }
  return portions.map((batches) => ({ ...upload, batches }));
}

/**
 * Generates all calls of a portion, even those that were sent before. Throws if the workflow fails.
 */
function generateCalls(
  upload: BandUpload,
  origin: SyncOrigin,
  deletedUntil: number,
): MutationCall[] {
  const context = {
    deviceIdentifier: upload.deviceIdentifier,
    accessoryFirmwareVersion: upload.firmwareVersion,
    mobilePlatform: getPlatformName(),
    mobilePlatformVersion: BuildInfo.getOSVersion(),
    appVersion: BuildInfo.getApplicationVersion(),
    lastUserInteractionTime: origin.lastUserInteractionTime,
    workflowInvocationTime: origin.workflowInvocationTime,
    lastKnownRivuzeSequenceNumber: upload.batches.at(-1)?.metadata.sequenceNumber ?? 0,
    deletedUntil,
    ...BATCH_MAXIMA,
  };
  const result = mutationGenerationWorkflow.execute(context, { fitnessData: upload.batches });

  reportWorkflow(result.metrics);
  if (isFailure(result)) throw toError(result.error);
  return result.output;
}

export interface NumberedCall extends MutationCall {
  /** The call's number, which is the same after a restart. */
  number: number;
  portion: number;
}

export const isSyncEvent = ({ mutationName }: MutationCall) =>
  mutationName === 'PutDeviceSyncEvent';

/**
 * Groups calls that can be sent at the same time. A portion's sync event makes the service analyze
 * the night, so it's sent with the next portion, when the records have arrived.
 */
export function* generateRounds(
  portions: BandUpload[],
  origin: SyncOrigin,
  deletedUntil: number,
): Generator<NumberedCall[]> {
  let number = 0;
  let syncEvents: NumberedCall[] = [];
  for (const [portion, batches] of portions.entries()) {
    const calls = generateCalls(batches, origin, deletedUntil).map((call) => {
      number += 1;
      return { ...call, number, portion };
    });
    const records = calls.filter((call) => !isSyncEvent(call));
    yield* chunk([...syncEvents, ...records], MOST_AT_ONCE);
    syncEvents = calls.filter(isSyncEvent);
  }
  yield syncEvents;
}
