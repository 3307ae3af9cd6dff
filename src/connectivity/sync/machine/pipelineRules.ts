// Rules for following a trace through the phone's data pipeline.

import type { SyncErrorStringId } from '#connectivity/sync-state';
import type { DataPipelineEvent } from '#native';

import { createSyncMetrics, logged } from './createSyncMetrics';
import { failSync, signalErrorOf, triggerStartDataPipelineTimeout } from './effects';
import type { SyncRule, SyncRules } from './rules';
import { NO_SYNC, phaseOf, type SyncState } from './SyncState';
import { hasStopped, isReading } from './traceEvents';
import { startUIUpdate } from './uiUpdateRules';

function findError(event: DataPipelineEvent): SyncErrorStringId | undefined {
  const { overallStatus, currentStage } = event;
  if (overallStatus === 'Paused') return 'NO_INTERNET';
  if (overallStatus !== 'Failed') return undefined;
  if (isReading(event)) return 'ERROR_COMMUNICATING_WITH_ACCESSORY';
  return currentStage === 'UploadToCloud'
    ? 'UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR'
    : 'UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR';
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

const hasJustUploaded = (state: SyncState, event: DataPipelineEvent) =>
  event.currentStage === 'DownChannel' &&
  eventBefore(state, event)?.currentStage === 'UploadToCloud';

/** Whether to update the pages: after an upload, and also when there was nothing to upload. */
function shouldStartUIUpdate(state: SyncState, event: DataPipelineEvent): boolean {
  const hasNoData = event.overallStatus === 'NoData' && event.currentStage !== 'DownChannel';
  return hasNoData || hasJustUploaded(state, event);
}

/** Handles events that don't continue the sync. Only the end of an upload matters. */
export const noteOtherEvent: SyncRule<'NativeDPMessage'> = (state, { value: event, timestamp }) => {
  if (isOld(state, event)) {
    const warning = logged('warn', 'Got a message from data pipeline with an old sequence number');
    return { metrics: { counters: { OldSequenceNumber: { Count: 1 } }, ...warning } };
  }

  const noted = withEvent(state, event);
  if (hasJustUploaded(state, event)) {
    const { traceId, syncStartMillis } = event;
    return { set: { ...noted, unseenUpload: { traceId, syncStartMillis, timestamp } } };
  }
  if (phaseOf(state) !== 'None') return { set: noted };
  const metrics = logged('info', 'Ignoring ndp message because there is no active sync.');
  return { set: noted, metrics };
};

export const passOverTimeout: SyncRule<'NativeDpTimeoutMessage'> = (_, { traceId }) => ({
  metrics: logged('info', `Ignoring NativeDpTimeoutMessage for ${traceId}`),
});

const endPipeline: SyncRule<'NativeDPMessage'> = (state, { type, value: event, timestamp }) => ({
  set: { ...withEvent(state, event), nextExpectedStep: 'None' },
  metrics: createSyncMetrics(type, state, timestamp, 'Failed'),
});

export const pipelineRules = {
  NativeDPMessage(state, message) {
    const { value: event, timestamp } = message;
    if (!isNextOfSync(state, event)) return noteOtherEvent(state, message);

    const { traceId, overallStatus } = event;
    const noted = withEvent(state, event);
    if (shouldStartUIUpdate(state, event)) {
      const startTime = state.lastSyncTriggerTime?.timestamp ?? timestamp;
      const { set, effects } = startUIUpdate(traceId, startTime);
      return {
        set: { ...noted, ...set },
        effects,
        metrics: { counters: { [`ExpectUIUpdate.${overallStatus}`]: { Count: 1 } } },
      };
    }

    const error = findError(event);
    return error
      ? { ...endPipeline(state, message), effects: failSync(state, error) }
      : { set: noted, effects: [triggerStartDataPipelineTimeout({ traceId })] };
  },

  NativeDpTimeoutMessage(state, message) {
    const { type, traceId, timestamp } = message;
    if (traceId !== state.trackedDataPipelineTraceId) return passOverTimeout(state, message);

    return {
      set: NO_SYNC,
      effects: failSync(state, 'DATA_PIPELINE_TIME_OUT'),
      metrics: createSyncMetrics(type, state, timestamp, 'Failed'),
    };
  },
} satisfies SyncRules;

/**
 * Handles events during the update. It continues to its end, but if the pipeline fails meanwhile,
 * that error stays.
 */
export const watchDuringUpdate: SyncRule<'NativeDPMessage'> = (state, message) => {
  if (!isNextOfSync(state, message.value)) return noteOtherEvent(state, message);

  const error = findError(message.value);
  return error
    ? { ...endPipeline(state, message), effects: [signalErrorOf(state, error)] }
    : { set: withEvent(state, message.value) };
};

const isUploading = (event: DataPipelineEvent) =>
  event.currentStage === 'UploadToCloud' && !hasStopped(event);

/**
 * Whether an upload continues. After an outage, a single event isn't enough, as another person's
 * upload waits for them and stops again.
 */
function isGoingOn(state: SyncState, event: DataPipelineEvent): boolean {
  const before = eventBefore(state, event);
  const isOwn = event.traceId === state.trackedDataPipelineTraceId;
  return isUploading(event) && (isOwn || (before !== undefined && isUploading(before)));
}

/**
 * Shows that the phone continues an upload after an outage, so that the data don't seem to be
 * missing.
 */
export const watchForResumedUpload: SyncRule<'NativeDPMessage'> = (state, message) => {
  const { value: event, timestamp } = message;
  const isSeen = state.appVisibilityState === 'foreground';
  if (isOld(state, event) || !isGoingOn(state, event) || !isSeen) {
    return noteOtherEvent(state, message);
  }
  const { traceId } = event;
  return {
    set: {
      ...withEvent(state, event),
      nextExpectedStep: 'DataPipelineBackgroundWork',
      trackedDataPipelineTraceId: traceId,
      lastSyncTriggerTime: { cause: 'UPLOAD_FINISHED', timestamp },
    },
    effects: [triggerStartDataPipelineTimeout({ traceId })],
  };
};

/**
 * Rules for an upload that the phone continues by itself. Nobody has asked for it, so its end only
 * refreshes the pages.
 */
export const resumedUploadRules = {
  NativeDPMessage(state, message) {
    const { set, metrics } = noteOtherEvent(state, message);
    if (!isNextOfSync(state, message.value)) return { set, metrics };

    const { traceId } = message.value;
    return isUploading(message.value)
      ? { set, effects: [triggerStartDataPipelineTimeout({ traceId })] }
      : { set: { ...set, nextExpectedStep: 'None' } };
  },
  NativeDpTimeoutMessage: () => ({ set: { nextExpectedStep: 'None' } }),
} satisfies SyncRules;
