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
  /** Nobody has asked for this sync. It follows a failed one. */
  | 'FOLLOW_UP'
  /** These two syncs run outside the machine, which only handles the main experience. */
  | 'PERSON_CHANGE'
  | 'REMOVAL'
  /**
   * The upload of an earlier sync, which the phone continues by itself, for example after an
   * outage.
   */
  | 'UPLOAD_FINISHED';

/** The machine's own state. Times are epoch milliseconds. */
export interface SyncState {
  nextExpectedStep: SyncStep | 'None';
  deviceSyncRequestState:
    | { type: 'NoActivity' | 'DeviceSyncRequested' }
    | { type: 'DeviceSyncTerminated'; success: boolean };
  /** Whether an error of the band stays after the update. Fresh pages alone don't resolve it. */
  keepsError: boolean;
  trackedDataPipelineTraceId?: string;
  nativeDataPipelineState: DataPipelineState;
  /**
   * An upload that isn't shown yet. It ended outside the sync that was followed, and no update has
   * begun since.
   */
  unseenUpload?: { traceId: string; syncStartMillis?: number; timestamp: number };
  uiUpdateInProgress: boolean;
  /**
   * Whether feature treatments are being refreshed. This runs beside a sync, and isn't part of it.
   */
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

/** What the machine is doing: a step of a sync, "None", or an update outside a sync. */
export type Phase =
  | SyncState['nextExpectedStep']
  /** The pipeline has failed, but the pages are still being updated. */
  | 'UIUpdateAfterFailure'
  /** The phone continues an upload by itself, and the pages are updated afterwards. */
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

/**
 * Ends the running sync. The other fields stay, as no answer would be accepted without the
 * visibility.
 */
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
