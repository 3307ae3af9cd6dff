// The last step of a sync: every domain fetches what is new.

import {
  getTraceId,
  SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID,
  type UISyncResult,
} from '#connectivity/sync-state';

import { createSyncMetrics, logged } from './createSyncMetrics';
import {
  endSyncEffect,
  persistLastSyncTime,
  signalErrorMessage,
  signalSuccessMessage,
  type SyncEffect,
} from './effects';
import type { Rule } from './rules';
import type { SyncState } from './SyncState';

/** Without the band, the pages are as fresh as the latest upload. The time never goes back. */
function timeOfSuccess(state: SyncState, hasSkippedBand: boolean): number | undefined {
  if (!hasSkippedBand) return state.lastDeviceSyncRequestTime;

  const uploaded = state.lastUploadedDeviceSync?.syncStartMillis;
  if (!uploaded) return state.lastSuccessfulSyncTime;
  return Math.max(uploaded, state.lastSuccessfulSyncTime ?? uploaded);
}

function giveVerdict(state: SyncState, result: UISyncResult): SyncEffect[] {
  if (result.type === 'Failure') {
    const error = result.isOffline ? 'NO_INTERNET' : 'UI_SYNC_UI_UPDATE_ERROR';
    return [signalErrorMessage(error), endSyncEffect('Failed')];
  }
  // Fresh pages don't make up for a missed band or a failed pipeline: their error stays.
  if (state.nextExpectedStep === 'None') return [endSyncEffect('Failed')];
  if (state.hasMissedBand) return [endSyncEffect('Succeeded')];
  return [signalSuccessMessage(), endSyncEffect('Succeeded')];
}

export const finishUIUpdate: Rule<'UISyncUpdateMessage'> = (state, { type, result, timestamp }) => {
  const traceId = getTraceId(result);
  const tracked = state.trackedDataPipelineTraceId;
  if (tracked !== undefined && tracked !== traceId) {
    return { metrics: logged('info', `Message from an abandoned sync. Currently on ${tracked}`) };
  }

  const hasSucceeded = result.type === 'Success';
  const hasSkippedBand = traceId.startsWith(SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID);
  const before = state.lastSuccessfulSyncTime;
  const time = hasSucceeded ? timeOfSuccess(state, hasSkippedBand) : before;
  return {
    set: {
      lastSuccessfulSyncTime: time,
      lastUISyncResult: result,
      uiUpdateInProgress: false,
      nextExpectedStep: 'None',
    },
    effects: [
      ...(time === undefined || time === before ? [] : [persistLastSyncTime(time)]),
      ...giveVerdict(state, result),
    ],
    metrics: createSyncMetrics(
      type,
      state,
      timestamp,
      result.type === 'Failure' ? 'Failed' : 'Succeeded',
      hasSkippedBand,
    ),
  };
};
