import * as v from 'valibot';

import { defineMutation } from '#platform/health-data';

function defineWrite(name: string, inputType: string, field: string, selection: string) {
  return defineMutation({
    document: `mutation ${name}($input: ${inputType}!) { ${field}(input: $input) { ${selection} } }`,
    variables: v.object({ input: v.record(v.string(), v.unknown()) }),
    // The answer's content isn't needed: its presence means that the records are stored.
    answer: v.object({ [field]: v.object({}) }),
  });
}

/**
 * The mutations in the order in which they are sent. The sync event may start the sleep analysis,
 * so it comes last.
 */
export const MUTATION_NAMES = [
  'PutQuantityDataPoints',
  'BatchPutSleepMovementSummary',
  'BatchPutSleepBiometricEvent',
  'BatchPutSleepEvents',
  'PutActivityIntensityRecords',
  'PutActivityClassificationRecords',
  'PutDeviceSyncEvent',
] as const;

export type MutationName = (typeof MUTATION_NAMES)[number];
export type BandMutation = ReturnType<typeof defineWrite>;

export const mutations: Record<MutationName, BandMutation> = {
  PutQuantityDataPoints: defineWrite(
    'PutQuantityDataPoints',
    'PutQuantityDataPointsInput',
    'putQuantityDataPoints',
    'id',
  ),
  BatchPutSleepMovementSummary: defineWrite(
    'BatchPutSleepMovementSummary',
    'BatchPutSleepMovementSummaryInput',
    'batchPutSleepMovementSummary',
    'output { id }',
  ),
  BatchPutSleepBiometricEvent: defineWrite(
    'BatchPutSleepBiometricEvent',
    'BatchPutSleepBiometricEventInput',
    'batchPutSleepBiometricEvents',
    'output { id }',
  ),
  BatchPutSleepEvents: defineWrite(
    'BatchPutSleepEvents',
    'BatchPutSleepEventInput',
    'batchPutSleepEvents',
    'output { id }',
  ),
  PutActivityIntensityRecords: defineWrite(
    'PutActivityIntensityRecords',
    'BatchPutActivityIntensityRecordsInput',
    'batchPutActivityIntensityRecords',
    'output { __typename }',
  ),
  PutActivityClassificationRecords: defineWrite(
    'PutActivityClassificationRecords',
    'BatchPutActivityClassificationRecordsInput',
    'batchPutActivityClassificationRecords',
    'output { id }',
  ),
  PutDeviceSyncEvent: defineWrite(
    'PutDeviceSyncEvent',
    'PutDeviceSyncEventInput',
    'putDeviceSyncEvent',
    'output { id }',
  ),
};
