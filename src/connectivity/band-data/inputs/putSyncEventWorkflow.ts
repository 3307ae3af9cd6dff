import { RecordType } from '#platform/health-data';
import { ONE_MINUTE_MS } from '#platform/utilities';

import type { BandEventData } from '../events/BandEventData';
import {
  definePlainStep,
  defineStep,
  type MutationWorkflowContext,
} from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import { dataSourceOf, groupByTimezone } from './recordParts';
import { toIsoTime } from './toIsoTime';

/**
 * If somebody has used the application this soon after a record, they are awake and wait for their
 * night's result.
 */
const isManualEventDeltaMs = ONE_MINUTE_MS;

const timeInThreshold = (threshold: number, one: number, other: number) =>
  Math.abs(one - other) <= threshold;

function toSyncEvent(offset: number, events: BandEventData[], context: MutationWorkflowContext) {
  const { lastUserInteractionTime: interaction } = context;
  const times = events.map(({ metadata }) => metadata.timestamp);

  return {
    dataSource: dataSourceOf(context),
    metadata: {
      ...(interaction !== null && { lastUserInteractionTime: toIsoTime(interaction) }),
      workflowInvocationTime: toIsoTime(context.workflowInvocationTime),
      totalSyncSize: events.length,
      sequenceNumber: context.lastKnownRivuzeSequenceNumber,
    },
    timeSeries: {
      localTimeOffset: offset,
      // The times aren't spread into one call of `Math.min`, as there may be too many arguments for
      // the stack.
      startTime: toIsoTime(times.reduce((one, other) => Math.min(one, other))),
      endTime: toIsoTime(times.reduce((one, other) => Math.max(one, other))),
    },
    recordData: { type: RecordType.DeviceSyncEvent },
    triggerSleepComputeOverride:
      interaction !== null &&
      times.some((time) => timeInThreshold(isManualEventDeltaMs, interaction, time)),
  };
}

/** Tells the service about the sync itself, with one record for each time zone. */
export const putSyncEventWorkflow = createWorkflow([
  definePlainStep('groupByTimezoneStep', groupByTimezone),
  defineStep('createSyncEventInputStep', (zones: Map<number, BandEventData[]>, context) => {
    const inputs = [...zones].map(([offset, events]) => toSyncEvent(offset, events, context));
    const computeSleep = inputs.some((input) => input.triggerSleepComputeOverride) ? 1 : 0;
    return { output: inputs.map((input) => ({ input })), stepMetrics: { computeSleep } };
  }),
]);
