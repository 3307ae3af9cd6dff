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

type Admission = (data: BandEventData) => boolean;

const belongsInPutQuantityDataPoints: Admission = (data) => quantityOf(data) !== undefined;
const ensureEventIsSleepMovement: Admission = (data) =>
  Boolean(dataPointOf(data).movementSummaryV1);
const isSleepStateEventData: Admission = (data) => Boolean(dataPointOf(data).sleepStateV1);
const belongsInBatchPutSleepEvents: Admission = (data) => Boolean(sleepTransitionOf(data));
const ensureEventIsActivityIntensity: Admission = (data) =>
  Boolean(dataPointOf(data).activityIntensityDurationV1);
const ensureEventIsActivityClassification: Admission = (data) =>
  Boolean(dataPointOf(data).activityDurationV1);

/** For each mutation, the events that it needs and the workflow that makes its calls. */
export const subWorkflows: Record<MutationName, { admits: Admission; workflow: SubWorkflow }> = {
  PutQuantityDataPoints: {
    admits: belongsInPutQuantityDataPoints,
    workflow: putQuantityDataPointsWorkflow,
  },
  BatchPutSleepMovementSummary: {
    admits: ensureEventIsSleepMovement,
    workflow: batchPutSleepMovementSummaryWorkflow,
  },
  BatchPutSleepBiometricEvent: {
    admits: isSleepStateEventData,
    workflow: batchPutSleepBiometricWorkflow,
  },
  BatchPutSleepEvents: {
    admits: belongsInBatchPutSleepEvents,
    workflow: batchPutSleepEventsWorkflow,
  },
  PutActivityIntensityRecords: {
    admits: ensureEventIsActivityIntensity,
    workflow: batchPutActivityIntensityWorkflow,
  },
  PutActivityClassificationRecords: {
    admits: ensureEventIsActivityClassification,
    workflow: batchPutActivityClassificationWorkflow,
  },
  PutDeviceSyncEvent: { admits: () => true, workflow: putSyncEventWorkflow },
};
