// The last step of a sync: every domain fetches what is new.

import { getTraceId, SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';

import { createSyncMetrics, logged } from './createSyncMetrics';
import type { MessageOf, SyncState, Update } from './SyncState';

export function onUIUpdateStarted(state: SyncState, traceId: string): Update {
  const isNews = traceId === state.trackedDataPipelineTraceId && !state.uiUpdateInProgress;
  return { state: isNews ? { ...state, uiUpdateInProgress: true } : state };
}

/** Without the band, the pages are as fresh as the latest upload. The time never goes back. */
function timeOfSuccess(state: SyncState, hasSkippedBand: boolean): number | undefined {
  if (!hasSkippedBand) return state.lastDeviceSyncRequestTime;

  const uploaded = state.lastUploadedDeviceSync?.syncStartMillis;
  if (!uploaded) return state.lastSuccessfulSyncTime;
  return Math.max(uploaded, state.lastSuccessfulSyncTime ?? uploaded);
}

export function onUIUpdated(
  state: SyncState,
  { type, result, timestamp }: MessageOf<'UISyncUpdateMessage'>,
): Update {
  const traceId = getTraceId(result);
  const tracked = state.trackedDataPipelineTraceId;
  if (tracked !== undefined && tracked !== traceId) {
    return {
      state,
      metrics: logged('info', `Message from an abandoned sync. Currently on ${tracked}`),
    };
  }

  const hasSkippedBand = traceId.startsWith(SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID);
  const outcome = result.type === 'Failure' ? 'Failed' : 'Succeeded';
  return {
    state: {
      ...state,
      lastSuccessfulSyncTime:
        result.type === 'Success'
          ? timeOfSuccess(state, hasSkippedBand)
          : state.lastSuccessfulSyncTime,
      lastUISyncResult: result,
      uiUpdateInProgress: false,
      nextExpectedStep: 'None',
    },
    metrics: createSyncMetrics(type, state, timestamp, outcome, hasSkippedBand),
  };
}
