import { getPlatformName, type BandUpload } from '#native';
import { BuildInfo, toError } from '#platform/utilities';

import {
  mutationGenerationWorkflow,
  type MutationCall,
} from '../mutations/mutationGenerationWorkflow';
import { isFailure } from '../workflow/Workflow';
import { reportWorkflow } from './reporting';
import type { UploadProgress } from './UploadProgress';

export const BATCH_MAXIMA = {
  maxQuantityDataPointInputs: 1000,
  maxRecordQuantityDataPointsInput: 20,
  maxPutSleepBiometricEventInput: 100,
  maxSleepMovementSummaryInputs: 100,
  maxBatchPutSleepEventInputs: 100,
  maxActivityIntensityEventInputs: 100,
  maxActivityClassificationEventInputs: 100,
};

/** All calls of a trace, also those that were sent before. Throws if the workflow fails. */
export function generateCalls(upload: BandUpload, progress: UploadProgress): MutationCall[] {
  const context = {
    deviceIdentifier: upload.deviceIdentifier,
    accessoryFirmwareVersion: upload.firmwareVersion,
    mobilePlatform: getPlatformName(),
    mobilePlatformVersion: BuildInfo.getOSVersion(),
    appVersion: BuildInfo.getApplicationVersion(),
    lastUserInteractionTime: progress.lastUserInteractionTime,
    workflowInvocationTime: progress.workflowInvocationTime,
    lastKnownRivuzeSequenceNumber: upload.batches.at(-1)?.metadata.sequenceNumber ?? 0,
    ...BATCH_MAXIMA,
  };
  const result = mutationGenerationWorkflow.execute(context, { fitnessData: upload.batches });

  reportWorkflow(result.metrics);
  if (isFailure(result)) throw toError(result.error);
  return result.output;
}
