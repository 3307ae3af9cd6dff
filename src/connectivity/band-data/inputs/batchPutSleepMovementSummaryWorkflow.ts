import { filterMap } from '#platform/utilities';

import { dataPointOf, type BandEventData } from '../events/BandEventData';
import { definePlainStep } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import { chunk } from '../workflow/lists';
import { defineVariablesStep, groupByTimezone, timeSeriesOf } from './recordParts';

function toSummary(data: BandEventData) {
  const movement = dataPointOf(data).movementSummaryV1;
  if (!movement) return undefined;

  return {
    timeSeries: timeSeriesOf(data.metadata),
    mean: movement.movementSummaryMean,
    standardDeviation: movement.movementSummaryStandardDeviation,
    aggregate: movement.movementSummaryAggregate,
    total: movement.movementSummaryTotal,
    windowSizeSeconds: movement.movementWindowSizeInSeconds,
  };
}

export const batchPutSleepMovementSummaryWorkflow = createWorkflow([
  definePlainStep('batchByTimezoneStep', groupByTimezone),
  definePlainStep(
    'createSleepMovementSummaryInputsStep',
    (zones: Map<number, BandEventData[]>, { maxSleepMovementSummaryInputs }) =>
      [...zones.values()].flatMap((events) =>
        chunk(filterMap(events, toSummary), maxSleepMovementSummaryInputs),
      ),
  ),
  defineVariablesStep('createPutSleepSummaryVariablesStep', 'sleepMovementSummaries'),
]);
