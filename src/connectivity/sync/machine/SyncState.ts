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
  | 'ACCESSORY_CONNECTED';

/** The machine's own state. Times are epoch milliseconds. */
export interface SyncState {
  nextExpectedStep: SyncStep | 'None';
  deviceSyncRequestState:
    | { type: 'NoActivity' | 'DeviceSyncRequested' }
    | { type: 'DeviceSyncTerminated'; success: boolean };
  /** The sync goes on with the pages alone, but it won't count as a good one. */
  hasMissedBand: boolean;
  trackedDataPipelineTraceId?: string;
  nativeDataPipelineState: DataPipelineState;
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

/** The steps of a sync, "None" while there is none, and a last one that only a failure leads to. */
export type Phase =
  | SyncState['nextExpectedStep']
  /** The pipeline has failed, and the pages are still being updated. */
  | 'UIUpdateAlone';

export function phaseOf({ nextExpectedStep: step, uiUpdateInProgress }: SyncState): Phase {
  return step === 'None' && uiUpdateInProgress ? 'UIUpdateAlone' : step;
}

/** Ends the running sync and keeps the rest: without the visibility no answer would be taken. */
export const NO_SYNC = {
  nextExpectedStep: 'None',
  deviceSyncRequestState: { type: 'NoActivity' },
  hasMissedBand: false,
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
