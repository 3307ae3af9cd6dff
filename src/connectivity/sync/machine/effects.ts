// The effects that the sync machine can request. Times are epoch milliseconds.

import type { SyncErrorStringId } from '#connectivity/sync-state';

import type { SyncCause, SyncState } from './SyncState';

/**
 * How a sync has ended. "Abandoned" means that the person left the application before the band had
 * answered.
 */
export type SyncEnding = 'Succeeded' | 'Failed' | 'Abandoned';

export const initializeEffect = { type: 'InitializeEffect' } as const;

export const triggerDeviceSyncEffect = (requestTime: number, reason: SyncCause) =>
  ({ type: 'TriggerDeviceSyncEffect', requestTime, reason }) as const;

/** Starts the pipeline's time limit. Each call starts it again. */
export const triggerStartDataPipelineTimeout = (result: { traceId: string }) =>
  ({ type: 'StartDataPipelineTimeoutEffect', result }) as const;

export const startUIUpdateEffect = (traceId: string, syncStartTime: number) =>
  ({ type: 'StartUIUpdateEffect', traceId, syncStartTime }) as const;

/**
 * Ends a sync: everything that still waits for it can stop. After a failure, another sync follows.
 */
export const endSyncEffect = (ending: SyncEnding) => ({ type: 'EndSyncEffect', ending }) as const;

export const persistLastSyncTime = (lastSyncTime: number) =>
  ({ type: 'PersistLastSyncTime', lastSyncTime }) as const;

export const saveLastUploadedDeviceSync = () => ({ type: 'SaveLastUploadedDeviceSync' }) as const;

/** Reports an error. Without a toast, only the last error changes, which some pages show. */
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

/**
 * Nobody waits for these syncs, so their errors show no toast. A workout's page reports its own
 * state.
 */
const UNASKED: readonly (SyncCause | undefined)[] = [
  'LIVE_WORKOUT_ONGOING',
  'UPLOAD_FINISHED',
  'FOLLOW_UP',
];

export const signalErrorOf = ({ lastSyncTriggerTime }: SyncState, error: SyncErrorStringId) =>
  signalErrorMessage(error, !UNASKED.includes(lastSyncTriggerTime?.cause));

/**
 * Ends a sync with an error. In the background nothing is shown, as timers and connections stop
 * there and may fail while the phone succeeds. On the return, a new sync starts and reports its own
 * problems.
 */
export function failSync(state: SyncState, error: SyncErrorStringId): SyncEffect[] {
  const isSeen = state.appVisibilityState !== 'background';
  return [...(isSeen ? [signalErrorOf(state, error)] : []), endSyncEffect('Failed')];
}
