import type { ErrorRecord, UISyncMessage } from '#connectivity/sync-state';

import { logged } from './createSyncMetrics';
import { onPipelineEvent, onPipelineTimeout, onUploaded } from './pipelineRules';
import { onAnswer, onRequest } from './requestRules';
import { resetState, type MessageOf, type SyncState, type Update } from './SyncState';
import { onBackgrounded, onForegrounded, onTrigger } from './triggerRules';
import { onUIUpdated, onUIUpdateStarted } from './uiUpdateRules';

function onInitialize(before: SyncState, message: MessageOf<'InitializeMessage'>): Update {
  const state = {
    ...resetState(before),
    lastSuccessfulSyncTime: message.lastSyncTimestamp,
    appVisibilityState: message.visibility,
    deviceConnectionStatus: message.connectionStatus,
    nativeDataPipelineState: message.dataPipelineState,
    lastUploadedDeviceSync: message.lastUploadedDeviceSync,
  };
  if (message.connectionStatus !== 'unknown') return { state };

  const counters = { 'Initialize.UnknownConnectionStatus': { Count: 1 } };
  const error = logged('error', "Can't get the device connection status during init.");
  return { state, metrics: { counters, ...error } };
}

function onInitializationFailure(state: SyncState, { name, message }: ErrorRecord): Update {
  const counters = { 'Initialize.Failure': { Count: 1 } };
  const error = logged('error', `Failed to initialize with ${name} ${message}`);
  return { state, metrics: { counters, ...error } };
}

function onTreatmentsRefreshed(state: SyncState, hasSucceeded: boolean): Update {
  return {
    state: state.isRefreshingTreatments ? { ...state, isRefreshingTreatments: false } : state,
    metrics: { counters: { RefreshFeatureTreatments: { SuccessRate: Number(hasSucceeded) } } },
  };
}

/** The machine's table. It is pure, and answers the very same state when nothing changes. */
export function updateState(state: SyncState, message: UISyncMessage): Update {
  switch (message.type) {
    case 'InitializeMessage':
      return onInitialize(state, message);
    case 'InitializationFailureMessage':
      return onInitializationFailure(state, message.error);

    case 'AppForegroundedMessage':
      return onForegrounded(state, message.timestamp);
    case 'AppBackgroundedMessage':
      return onBackgrounded(state);
    case 'PullToRefreshMessage':
      return onTrigger(state, 'PULL_TO_REFRESH', message.timestamp);
    case 'WorkoutCompletedMessage':
      return onTrigger(state, 'WORKOUT_COMPLETED', message.timestamp);
    case 'LiveWorkoutOngoingMessage':
      return onTrigger(state, 'LIVE_WORKOUT_ONGOING', message.timestamp);
    case 'ConnectionMessage':
      return onTrigger(state, 'ACCESSORY_CONNECTED', message.timestamp);

    case 'DeviceSyncRequestMessage':
      return onRequest(state, message.requestTime);
    case 'DeviceSyncResultMessage':
      return onAnswer(state, message);

    case 'NativeDPMessage':
      return onPipelineEvent(state, message);
    case 'NativeDpTimeoutMessage':
      return onPipelineTimeout(state, message);
    case 'DeviceSyncUploadSuccessMessage':
      return onUploaded(state, message.result);

    case 'UISyncRequestMessage':
      return onUIUpdateStarted(state, message.traceId);
    case 'UISyncUpdateMessage':
      return onUIUpdated(state, message);

    case 'RefreshFeatureTreatmentsCompleteMessage':
      return onTreatmentsRefreshed(state, message.result === 'Success');
    case 'DeviceConnectionMessage':
      if (message.status === state.deviceConnectionStatus) return { state };
      return { state: { ...state, deviceConnectionStatus: message.status } };

    case 'NoOpMessage':
    case 'RequestInitializeMessage':
    default:
      return { state };
  }
}
