import { RecordType } from '#platform/health-data';
import { filterMap } from '#platform/utilities';

import { dataPointOf, type BandEventData } from '../events/BandEventData';
import { definePlainStep, type MutationWorkflowContext } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import { chunk } from '../workflow/lists';
import { dataSourceOf, defineVariablesStep, timeSeriesOf } from './recordParts';

function toRecord(data: BandEventData, context: MutationWorkflowContext) {
  const state = dataPointOf(data).sleepStateV1;
  if (!state) return undefined;

  const timeSeries = timeSeriesOf(data.metadata);
  return {
    dataSource: dataSourceOf(context),
    timeSeries,
    recordData: { type: RecordType.SleepEvent },
    sleepBiometricEventRecord: {
      intendToSleep: state.intendToSleep,
      sleepPercent: state.percentageAsleep,
      shouldBeProcessedForSleep: state.shouldBeProcessedForSleep,
      intendToSleepLastChange: timeSeries.startTime,
    },
  };
}

export const batchPutSleepBiometricWorkflow = createWorkflow([
  definePlainStep('createSleepBiometricInputsStep', (events: BandEventData[], context): object[] =>
    filterMap(events, (data) => toRecord(data, context)),
  ),
  definePlainStep('batchSleepBiometricInputStep', (records: object[], context) =>
    chunk(records, context.maxPutSleepBiometricEventInput),
  ),
  defineVariablesStep('createSleepBiometricEventVariablesStep', 'sleepBiometricEventRecords'),
]);
