// Following a trace through the phone's data pipeline.

import type { DataPipelineEvent, UploadedDeviceSync } from '#native';

import { createSyncMetrics, logged } from './createSyncMetrics';
import { isIdle } from './IsSyncingHandler';
import { resetState, type MessageOf, type SyncState, type Update } from './SyncState';

/** When the upload has just ended, or there was nothing to upload. */
function shouldStartUIUpdate(
  { value: event }: MessageOf<'NativeDPMessage'>,
  previous: DataPipelineEvent | undefined,
): boolean {
  if (event.currentStage === 'DownChannel') return previous?.currentStage === 'UploadToCloud';
  return event.overallStatus === 'NoData';
}

export function onPipelineEvent(state: SyncState, message: MessageOf<'NativeDPMessage'>): Update {
  const { value: event, timestamp } = message;
  const { traceId, overallStatus } = event;
  const previous = state.nativeDataPipelineState.get(traceId);

  if (previous && event.eventSequenceNum <= previous.eventSequenceNum) {
    const warning = logged('warn', 'Got a message from data pipeline with an old sequence number');
    return { state, metrics: { counters: { OldSequenceNumber: { Count: 1 } }, ...warning } };
  }
  if (isIdle(state)) {
    return {
      state,
      metrics: logged('info', 'Ignoring ndp message because there is no active sync.'),
    };
  }
  if (traceId !== state.trackedDataPipelineTraceId) return { state };

  const stored = {
    ...state,
    nativeDataPipelineState: new Map(state.nativeDataPipelineState).set(traceId, event),
  };
  if (shouldStartUIUpdate(message, previous)) {
    return {
      state: { ...stored, nextExpectedStep: 'UIUpdate' },
      metrics: { counters: { [`ExpectUIUpdate.${overallStatus}`]: { Count: 1 } } },
    };
  }
  if (overallStatus === 'Failed' || overallStatus === 'Paused') {
    return {
      state: { ...stored, nextExpectedStep: 'None' },
      metrics: createSyncMetrics(message.type, state, timestamp, 'Failed'),
    };
  }
  if (state.uiUpdateInProgress) return { state: stored };
  return { state: { ...stored, nextExpectedStep: 'DataPipelineBackgroundWork' } };
}

export function onPipelineTimeout(
  state: SyncState,
  { type, traceId, timestamp }: MessageOf<'NativeDpTimeoutMessage'>,
): Update {
  const isAwaited =
    traceId === state.trackedDataPipelineTraceId &&
    state.nextExpectedStep === 'DataPipelineBackgroundWork';

  return isAwaited
    ? { state: resetState(state), metrics: createSyncMetrics(type, state, timestamp, 'Failed') }
    : { state, metrics: logged('info', `Ignoring NativeDpTimeoutMessage for ${traceId}`) };
}

export function onUploaded(state: SyncState, upload: UploadedDeviceSync): Update {
  const isKnown = upload.syncStartMillis === state.lastUploadedDeviceSync?.syncStartMillis;
  return { state: isKnown ? state : { ...state, lastUploadedDeviceSync: upload } };
}
