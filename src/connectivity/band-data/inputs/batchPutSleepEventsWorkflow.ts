import { SleepDomainStateV1 } from '#native/band-messages';
import { RecordType, SleepEventState } from '#platform/health-data';

import { sleepTransitionOf, type BandEventData } from '../events/BandEventData';
import { definePlainStep, type MutationWorkflowContext } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import {
  batchByTimezone,
  defineRecordStep,
  defineVariablesStep,
  shortDataSourceOf,
  timeSeriesOf,
  UnknownKindError,
} from './recordParts';

const STATES: Partial<Record<number, SleepEventState>> = {
  [SleepDomainStateV1.SLEEP_UNKNOWN]: SleepEventState.Unknown,
  [SleepDomainStateV1.SLEEP_AWAKE]: SleepEventState.Awake,
  [SleepDomainStateV1.SLEEP_INTENT]: SleepEventState.Intent,
  [SleepDomainStateV1.SLEEP_STOP_INTENT]: SleepEventState.StopIntent,
  [SleepDomainStateV1.SLEEP_ASLEEP]: SleepEventState.Asleep,
  [SleepDomainStateV1.SLEEP_NO_DATA]: SleepEventState.NoData,
};

function toState(value: number): SleepEventState {
  const state = STATES[value];
  if (state) return state;
  throw new UnknownKindError(
    `Unable to determine SleepEventState from SleepDomainStateV1: ${value}`,
  );
}

function toRecord(data: BandEventData, context: MutationWorkflowContext) {
  const transition = sleepTransitionOf(data);
  if (!transition) return undefined;

  return {
    recordData: { type: RecordType.SleepEvent },
    dataSource: shortDataSourceOf(context),
    timeSeries: timeSeriesOf(data.metadata),
    newState: toState(transition.newState ?? 0),
    previousState: toState(transition.previousState ?? 0),
  };
}

type SleepEventInput = NonNullable<ReturnType<typeof toRecord>>;

export const batchPutSleepEventsWorkflow = createWorkflow([
  defineRecordStep('createPutSleepEventInputStep', toRecord),
  definePlainStep('batchSleepEventInputsStep', (records: SleepEventInput[], context) =>
    batchByTimezone(records, (record) => record.timeSeries, context.maxBatchPutSleepEventInputs),
  ),
  defineVariablesStep('createbatchPutSleepEventsVariablesStep', 'sleepEventRecords'),
]);
