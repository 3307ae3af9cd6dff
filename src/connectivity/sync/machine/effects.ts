// All that the sync machine can ask for. Times are epoch milliseconds.

import type { SyncErrorStringId } from '#connectivity/sync-state';

import type { SyncCause, SyncState } from './SyncState';

/** How its last step went. "Abandoned": the application left before the band had answered. */
export type SyncEnding = 'Succeeded' | 'Failed' | 'Abandoned';

export const initializeEffect = { type: 'InitializeEffect' } as const;

export const triggerDeviceSyncEffect = (requestTime: number, reason: SyncCause) =>
  ({ type: 'TriggerDeviceSyncEffect', requestTime, reason }) as const;

/** Each one starts the time anew. */
export const triggerStartDataPipelineTimeout = (result: { traceId: string }) =>
  ({ type: 'StartDataPipelineTimeoutEffect', result }) as const;

export const startUIUpdateEffect = (traceId: string, syncStartTime: number) =>
  ({ type: 'StartUIUpdateEffect', traceId, syncStartTime }) as const;

/**
 * The machine is idle again: whatever still waits on behalf of the sync can stop. After a failure
 * another sync follows.
 */
export const endSyncEffect = (ending: SyncEnding) => ({ type: 'EndSyncEffect', ending }) as const;

export const persistLastSyncTime = (lastSyncTime: number) =>
  ({ type: 'PersistLastSyncTime', lastSyncTime }) as const;

export const saveLastUploadedDeviceSync = () => ({ type: 'SaveLastUploadedDeviceSync' }) as const;

/** Without a toast, only those hear of it who look at the last error. */
export const signalErrorMessage = (stringId: SyncErrorStringId, hasToast = true) =>
  ({ type: 'SignalErrorMessage', stringId, hasToast }) as const;

export const signalSuccessMessage = () => ({ type: 'SignalSuccessMessage' }) as const;

export const refreshFeatureTreatmentsEffect = (requestTime: number) =>
  ({ type: 'RefreshFeatureTreatmentsEffect', requestTime }) as const;

export type SyncEffect =
  | typeof initializeEffect
  | ReturnType<
      | typeof triggerDeviceSyncEffect
      | typeof triggerStartDataPipelineTimeout
      | typeof startUIUpdateEffect
      | typeof endSyncEffect
      | typeof persistLastSyncTime
      | typeof saveLastUploadedDeviceSync
      | typeof signalErrorMessage
      | typeof signalSuccessMessage
      | typeof refreshFeatureTreatmentsEffect
    >;

/** Nobody waits for these. The page of a workout says itself how it stands. */
const UNASKED: readonly (SyncCause | undefined)[] = [
  'LIVE_WORKOUT_ONGOING',
  'UPLOAD_FINISHED',
  'FOLLOW_UP',
];

export const signalErrorOf = ({ lastSyncTriggerTime }: SyncState, error: SyncErrorStringId) =>
  signalErrorMessage(error, !UNASKED.includes(lastSyncTriggerTime?.cause));

/**
 * In the background nothing is said: timers and connections stand still there, and may fail while
 * the phone succeeds. The return starts a new sync, which tells of its own troubles.
 */
export function failSync(state: SyncState, error: SyncErrorStringId): SyncEffect[] {
  const isSeen = state.appVisibilityState !== 'background';
  return [...(isSeen ? [signalErrorOf(state, error)] : []), endSyncEffect('Failed')];
}
