// Records of how intensely and in which way the person moved. Both have the same frame.

import { ActivityIntensityV1, ActivityV1 } from '#native/band-messages';
import { ActivityClassificationType, ActivityIntensityLevel, Unit } from '#platform/health-data';

import { dataPointOf, type BandEventData } from '../events/BandEventData';
import { definePlainStep } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import {
  batchByTimezone,
  defineRecordStep,
  defineVariablesStep,
  timeSeriesOf,
  UnknownKindError,
} from './recordParts';

const LEVELS: Partial<Record<number, ActivityIntensityLevel>> = {
  [ActivityIntensityV1.ACTIVITY_INTENSITY_LOW]: ActivityIntensityLevel.Low,
  [ActivityIntensityV1.ACTIVITY_INTENSITY_MEDIUM]: ActivityIntensityLevel.Medium,
  [ActivityIntensityV1.ACTIVITY_INTENSITY_HIGH]: ActivityIntensityLevel.High,
  [ActivityIntensityV1.ACTIVITY_INTENSITY_NO_DATA]: ActivityIntensityLevel.NoData,
  [ActivityIntensityV1.ACTIVITY_INTENSITY_NONE]: ActivityIntensityLevel.None,
  [ActivityIntensityV1.ACTIVITY_INTENSITY_SLEEP]: ActivityIntensityLevel.Sleep,
};

const TYPES: Partial<Record<number, ActivityClassificationType>> = {
  [ActivityV1.ACTIVITY_BICYCLING]: ActivityClassificationType.Bicycling,
  [ActivityV1.ACTIVITY_DRIVING]: ActivityClassificationType.Driving,
  [ActivityV1.ACTIVITY_IDLE]: ActivityClassificationType.Idle,
  [ActivityV1.ACTIVITY_NO_DATA]: ActivityClassificationType.NoData,
  [ActivityV1.ACTIVITY_RUNNING]: ActivityClassificationType.Running,
  [ActivityV1.ACTIVITY_WALKING]: ActivityClassificationType.Walking,
};

function durationRecordOf({ metadata }: BandEventData, amount: number) {
  return {
    timeSeriesData: timeSeriesOf(metadata),
    quantityRecordData: { amount, unit: Unit.Duration_Milliseconds },
  };
}

type DurationRecord = ReturnType<typeof durationRecordOf>;

const batchRecords = (records: DurationRecord[], size: number) =>
  batchByTimezone(records, (record) => record.timeSeriesData, size);

function toIntensityRecord(data: BandEventData) {
  const point = dataPointOf(data).activityIntensityDurationV1;
  if (!point) return undefined;

  const activityIntensityLevel = LEVELS[point.activityIntensity ?? 0];
  if (!activityIntensityLevel) {
    throw new UnknownKindError(`Unknown activity intensity level: ${point.activityIntensity}`);
  }
  const record = durationRecordOf(data, point.activityIntensityDurationMs ?? 0);
  return { ...record, activityIntensityLevel };
}

function toClassificationRecord(data: BandEventData) {
  const point = dataPointOf(data).activityDurationV1;
  if (!point) return undefined;

  const activityClassificationType = TYPES[point.activity ?? 0];
  if (!activityClassificationType) {
    throw new UnknownKindError(`Unknown activity classification type: ${point.activity}`);
  }
  return { ...durationRecordOf(data, point.activityDurationMs ?? 0), activityClassificationType };
}

export const batchPutActivityIntensityWorkflow = createWorkflow([
  defineRecordStep('createPutActivityIntensityEventInputStep', toIntensityRecord),
  definePlainStep('batchActivityIntensityByTimezoneStep', (records: DurationRecord[], context) =>
    batchRecords(records, context.maxActivityIntensityEventInputs),
  ),
  defineVariablesStep('createBatchPutActivityIntensityVariablesStep', 'records'),
]);

export const batchPutActivityClassificationWorkflow = createWorkflow([
  defineRecordStep('createPutActivityClassificationEventInputStep', toClassificationRecord),
  definePlainStep(
    'batchActivityClassificationByTimezoneStep',
    (records: DurationRecord[], context) =>
      batchRecords(records, context.maxActivityClassificationEventInputs),
  ),
  defineVariablesStep('createBatchPutActivityClassificationVariablesStep', 'records'),
]);
