import { dataPointOf, sleepTransitionOf, type BandEventData } from '../events/BandEventData';
import {
  batchPutActivityClassificationWorkflow,
  batchPutActivityIntensityWorkflow,
} from '../inputs/activityWorkflows';
import { batchPutSleepBiometricWorkflow } from '../inputs/batchPutSleepBiometricWorkflow';
import { batchPutSleepEventsWorkflow } from '../inputs/batchPutSleepEventsWorkflow';
import { batchPutSleepMovementSummaryWorkflow } from '../inputs/batchPutSleepMovementSummaryWorkflow';
import { putQuantityDataPointsWorkflow, quantityOf } from '../inputs/putQuantityDataPointsWorkflow';
import { putSyncEventWorkflow } from '../inputs/putSyncEventWorkflow';
import type { MutationVariables } from '../inputs/recordParts';
import type { MutationWorkflowContext } from '../MutationWorkflowContext';
import type { Workflow } from '../workflow/Workflow';
import type { MutationName } from './mutations';

export type SubWorkflow = Workflow<MutationWorkflowContext, BandEventData[], MutationVariables[]>;

/** For each mutation, which events it takes and what makes its calls of them. */
export const subWorkflows: Record<
  MutationName,
  { admits: (data: BandEventData) => boolean; workflow: SubWorkflow }
> = {
  PutQuantityDataPoints: {
    admits: (data) => quantityOf(data) !== undefined,
    workflow: putQuantityDataPointsWorkflow,
  },
  BatchPutSleepMovementSummary: {
    admits: (data) => Boolean(dataPointOf(data).movementSummaryV1),
    workflow: batchPutSleepMovementSummaryWorkflow,
  },
  BatchPutSleepBiometricEvent: {
    admits: (data) => Boolean(dataPointOf(data).sleepStateV1),
    workflow: batchPutSleepBiometricWorkflow,
  },
  BatchPutSleepEvents: {
    admits: (data) => Boolean(sleepTransitionOf(data)),
    workflow: batchPutSleepEventsWorkflow,
  },
  PutActivityIntensityRecords: {
    admits: (data) => Boolean(dataPointOf(data).activityIntensityDurationV1),
    workflow: batchPutActivityIntensityWorkflow,
  },
  PutActivityClassificationRecords: {
    admits: (data) => Boolean(dataPointOf(data).activityDurationV1),
    workflow: batchPutActivityClassificationWorkflow,
  },
  PutDeviceSyncEvent: { admits: () => true, workflow: putSyncEventWorkflow },
};
