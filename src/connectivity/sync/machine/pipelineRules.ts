// Following a trace through the phone's data pipeline.

import type { SyncErrorStringId } from '#connectivity/sync-state';
import type { DataPipelineEvent } from '#native';

import { createSyncMetrics, logged } from './createSyncMetrics';
import {
  endSyncEffect,
  signalErrorMessage,
  startUIUpdateEffect,
  triggerStartDataPipelineTimeout,
} from './effects';
import { NOTHING, type Rule, type Rules } from './rules';
import { NO_SYNC, phaseOf, type SyncState } from './SyncState';

const ERROR_BY_STAGE: Record<DataPipelineEvent['currentStage'], SyncErrorStringId> = {
  ReadAccessory: 'ERROR_COMMUNICATING_WITH_ACCESSORY',
  UploadToCloud: 'UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR',
  DownChannel: 'UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR',
};

function findError({ overallStatus, currentStage }: DataPipelineEvent) {
  if (overallStatus === 'Paused') return 'NO_INTERNET';
  return overallStatus === 'Failed' ? ERROR_BY_STAGE[currentStage] : undefined;
}

const eventBefore = (state: SyncState, { traceId }: DataPipelineEvent) =>
  state.nativeDataPipelineState.get(traceId);

function isOld(state: SyncState, event: DataPipelineEvent): boolean {
  const previous = eventBefore(state, event);
  return previous !== undefined && event.eventSequenceNum <= previous.eventSequenceNum;
}

const isNextOfSync = (state: SyncState, event: DataPipelineEvent) =>
  event.traceId === state.trackedDataPipelineTraceId && !isOld(state, event);

const withEvent = (state: SyncState, event: DataPipelineEvent) => ({
  nativeDataPipelineState: new Map(state.nativeDataPipelineState).set(event.traceId, event),
});

/** When the upload has just ended, or there was nothing to upload. */
function shouldStartUIUpdate(state: SyncState, event: DataPipelineEvent): boolean {
  if (event.currentStage === 'DownChannel') {
    return eventBefore(state, event)?.currentStage === 'UploadToCloud';
  }
  return event.overallStatus === 'NoData';
}

/** Old events are counted, also those of traces that nobody follows. */
export const passOverEvent: Rule<'NativeDPMessage'> = (state, { value: event }) => {
  if (isOld(state, event)) {
    const warning = logged('warn', 'Got a message from data pipeline with an old sequence number');
    return { metrics: { counters: { OldSequenceNumber: { Count: 1 } }, ...warning } };
  }
  if (phaseOf(state) !== 'None') return NOTHING;
  return { metrics: logged('info', 'Ignoring ndp message because there is no active sync.') };
};

export const passOverTimeout: Rule<'NativeDpTimeoutMessage'> = (_, { traceId }) => ({
  metrics: logged('info', `Ignoring NativeDpTimeoutMessage for ${traceId}`),
});

export const pipelineRules = {
  NativeDPMessage(state, message) {
    const { type, value: event, timestamp } = message;
    if (!isNextOfSync(state, event)) return passOverEvent(state, message);

    const { traceId, overallStatus, syncStartMillis } = event;
    const noted = withEvent(state, event);
    if (shouldStartUIUpdate(state, event)) {
      const startTime = state.lastSyncTriggerTime?.timestamp ?? syncStartMillis;
      return {
        set: { ...noted, nextExpectedStep: 'UIUpdate' },
        effects: [startUIUpdateEffect(traceId, startTime)],
        metrics: { counters: { [`ExpectUIUpdate.${overallStatus}`]: { Count: 1 } } },
      };
    }

    const error = findError(event);
    if (!error) return { set: noted, effects: [triggerStartDataPipelineTimeout({ traceId })] };
    return {
      set: { ...noted, nextExpectedStep: 'None' },
      effects: [signalErrorMessage(error), endSyncEffect('Failed')],
      metrics: createSyncMetrics(type, state, timestamp, 'Failed'),
    };
  },

  NativeDpTimeoutMessage(state, message) {
    const { type, traceId, timestamp } = message;
    if (traceId !== state.trackedDataPipelineTraceId) return passOverTimeout(state, message);

    return {
      set: NO_SYNC,
      effects: [signalErrorMessage('DATA_PIPELINE_TIME_OUT'), endSyncEffect('Failed')],
      metrics: createSyncMetrics(type, state, timestamp, 'Failed'),
    };
  },
} satisfies Rules;

/** The update goes on to its end, but can't make up for a pipeline that fails meanwhile. */
export const watchDuringUpdate: Rule<'NativeDPMessage'> = (state, message) => {
  const { type, value: event, timestamp } = message;
  if (!isNextOfSync(state, event)) return passOverEvent(state, message);

  const noted = withEvent(state, event);
  const error = findError(event);
  if (!error) return { set: noted };
  return {
    set: { ...noted, nextExpectedStep: 'None' },
    effects: [signalErrorMessage(error)],
    metrics: createSyncMetrics(type, state, timestamp, 'Failed'),
  };
};
