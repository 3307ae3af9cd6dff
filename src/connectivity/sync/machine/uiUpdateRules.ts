// Rules for the last step of a sync, in which every domain loads new data.

import {
  getTraceId,
  SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID,
  type UISyncResult,
} from '#connectivity/sync-state';
import { NOTHING } from '#platform/machine';

import { createSyncMetrics, logged } from './createSyncMetrics';
import {
  endSyncEffect,
  failSync,
  persistLastSyncTime,
  signalSuccessMessage,
  startUIUpdateEffect,
  type SyncEffect,
} from './effects';
import type { SyncChange, SyncRule } from './rules';
import { phaseOf, type SyncState } from './SyncState';

export function startUIUpdate(traceId: string, syncStartTime: number) {
  return {
    set: { nextExpectedStep: 'UIUpdate', unseenUpload: undefined },
    effects: [startUIUpdateEffect(traceId, syncStartTime)],
  } satisfies SyncChange;
}

/**
 * Updates the pages after an upload outside a sync. It waits until no sync is running, but not for
 * the next one, which may be hours away.
 */
export function showUnseenUpload(state: SyncState): SyncChange {
  const { unseenUpload: upload } = state;
  const isDue = phaseOf(state) === 'None' && state.appVisibilityState === 'foreground';
  if (!upload || !isDue) return NOTHING;

  const { traceId, timestamp, syncStartMillis = timestamp } = upload;
  const { set, effects } = startUIUpdate(traceId, syncStartMillis);
  return {
    set: {
      ...set,
      keepsError: true,
      trackedDataPipelineTraceId: traceId,
      lastSyncTriggerTime: { cause: 'UPLOAD_FINISHED', timestamp },
    },
    effects,
  };
}

/**
 * How up to date the pages are. Without the band, that's the time of the latest upload. The time
 * never goes back.
 */
function timeOfSuccess(state: SyncState, hasSkippedBand: boolean): number | undefined {
  const hasAskedBand = !hasSkippedBand && state.lastSyncTriggerTime?.cause !== 'UPLOAD_FINISHED';
  if (hasAskedBand) return state.lastDeviceSyncRequestTime;

  const uploaded = state.lastUploadedDeviceSync?.syncStartMillis;
  if (!uploaded) return state.lastSuccessfulSyncTime;
  return Math.max(uploaded, state.lastSuccessfulSyncTime ?? uploaded);
}

function giveVerdict(state: SyncState, result: UISyncResult): SyncEffect[] {
  if (result.type === 'Failure') {
    return failSync(state, result.isOffline ? 'NO_INTERNET' : 'UI_SYNC_UI_UPDATE_ERROR');
  }
  // The pipeline has failed meanwhile, which has been reported.
  if (state.nextExpectedStep === 'None') return [endSyncEffect('Failed')];
  if (state.keepsError) return [endSyncEffect('Succeeded')];
  return [signalSuccessMessage(), endSyncEffect('Succeeded')];
}

export const finishUIUpdate: SyncRule<'UISyncUpdateMessage'> = (
  state,
  { type, result, timestamp },
) => {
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
