import type {
  AppVisibility,
  DataPipelineState,
  DeviceConnectionStatus,
  SyncStep,
  UISyncResult,
} from '#connectivity/sync-state';
import type { UploadedDeviceSync } from '#native';

export type SyncCause =
  | 'APP_FOREGROUNDED'
  | 'PULL_TO_REFRESH'
  | 'WORKOUT_COMPLETED'
  | 'LIVE_WORKOUT_ONGOING'
  | 'ACCESSORY_CONNECTED'
  /** Nobody: the last one has failed. */
  | 'FOLLOW_UP'
  /** Beside the machine, which follows no sync outside the main experience. */
  | 'PERSON_CHANGE'
  | 'REMOVAL'
  /** Of an earlier sync: the phone goes on with it by itself, after an outage for one. */
  | 'UPLOAD_FINISHED';

/** The machine's own state. Times are epoch milliseconds. */
export interface SyncState {
  nextExpectedStep: SyncStep | 'None';
  deviceSyncRequestState:
    | { type: 'NoActivity' | 'DeviceSyncRequested' }
    | { type: 'DeviceSyncTerminated'; success: boolean };
  /** Fresh pages alone don't make up for what has gone wrong with the band. */
  keepsError: boolean;
  trackedDataPipelineTraceId?: string;
  nativeDataPipelineState: DataPipelineState;
  /** It ended beside the sync that was followed, if any, and no update has begun since. */
  unseenUpload?: { traceId: string; syncStartMillis?: number; timestamp: number };
  uiUpdateInProgress: boolean;
  /** Runs beside a sync, and is no part of it. */
  isRefreshingTreatments: boolean;

  appVisibilityState: AppVisibility;
  deviceConnectionStatus: DeviceConnectionStatus;

  lastSyncTriggerTime?: { cause: SyncCause; timestamp: number };
  lastAppForegroundTime?: number;
  lastDeviceSyncRequestTime?: number;
  lastUploadedDeviceSync?: UploadedDeviceSync;
  lastUISyncResult?: UISyncResult;
  lastSuccessfulSyncTime?: number;
}

/** The steps of a sync, "None" while there is none, and two updates of another kind. */
export type Phase =
  | SyncState['nextExpectedStep']
  /** The pipeline has failed, and the pages are still being updated. */
  | 'UIUpdateAfterFailure'
  /** An upload that the phone goes on with by itself, and the update for one. */
  | 'UploadUnasked'
  | 'UIUpdateUnasked';

export function phaseOf(state: SyncState): Phase {
  const { nextExpectedStep: step, uiUpdateInProgress, lastSyncTriggerTime: trigger } = state;
  if (step === 'None' && uiUpdateInProgress) return 'UIUpdateAfterFailure';
  if (trigger?.cause !== 'UPLOAD_FINISHED') return step;
  if (step === 'DataPipelineBackgroundWork') return 'UploadUnasked';
  return step === 'UIUpdate' ? 'UIUpdateUnasked' : step;
}

export const isFollowUp = ({ lastSyncTriggerTime: trigger }: SyncState) =>
  trigger?.cause === 'FOLLOW_UP';

/** Ends the running sync and keeps the rest: without the visibility no answer would be taken. */
export const NO_SYNC = {
  nextExpectedStep: 'None',
  deviceSyncRequestState: { type: 'NoActivity' },
  keepsError: false,
  trackedDataPipelineTraceId: undefined,
  uiUpdateInProgress: false,
} as const;

export const initialSyncState: SyncState = {
  ...NO_SYNC,
  nativeDataPipelineState: new Map(),
  isRefreshingTreatments: false,
  appVisibilityState: 'unknown',
  deviceConnectionStatus: 'unknown',
};
