import { shallowEqual } from 'react-redux';

import type { StateUpdate } from '../runtime/getStateManagerCreator';
import { logged } from './createSyncMetrics';
import {
  endSyncEffect,
  initializeEffect,
  saveLastUploadedDeviceSync,
  signalErrorMessage,
  type SyncEffect,
} from './effects';
import { noteOtherEvent, passOverTimeout, pipelineRules, watchDuringUpdate } from './pipelineRules';
import { requestRules } from './requestRules';
import { NOTHING, type Change, type MessageOf, type MessageType, type Rules } from './rules';
import { NO_SYNC, phaseOf, type Phase, type SyncState } from './SyncState';
import { triggerRules } from './triggerRules';
import { finishUIUpdate, showUnseenUpload } from './uiUpdateRules';

/** For the messages that a phase has no rule of its own for. */
const EVERYWHERE: Rules = {
  RequestInitializeMessage: () => ({ effects: [initializeEffect] }),
  InitializeMessage: (state, message) => ({
    set: {
      ...NO_SYNC,
      lastSuccessfulSyncTime: message.lastSyncTimestamp,
      appVisibilityState: message.visibility,
      deviceConnectionStatus: message.connectionStatus,
      nativeDataPipelineState: message.dataPipelineState,
      lastUploadedDeviceSync: message.lastUploadedDeviceSync,
      // The start's own sync shows it.
      unseenUpload: undefined,
    },
    effects: phaseOf(state) === 'None' ? [] : [endSyncEffect('Abandoned')],
    metrics:
      message.connectionStatus === 'unknown'
        ? {
            counters: { 'Initialize.UnknownConnectionStatus': { Count: 1 } },
            ...logged('error', "Can't get the device connection status during init."),
          }
        : undefined,
  }),
  InitializationFailureMessage: (_, { error }) => ({
    effects: [signalErrorMessage('UI_SYNC_INIT_ERROR')],
    metrics: {
      counters: { 'Initialize.Failure': { Count: 1 } },
      ...logged('error', `Failed to initialize with ${error.name} ${error.message}`),
    },
  }),

  AppForegroundedMessage: () => ({ set: { appVisibilityState: 'foreground' } }),
  AppBackgroundedMessage: () => ({ set: { appVisibilityState: 'background' } }),
  DeviceConnectionMessage: (_, { status }) => ({ set: { deviceConnectionStatus: status } }),

  DeviceSyncRequestMessage: (_, { requestTime }) => ({
    set: { lastDeviceSyncRequestTime: requestTime },
  }),
  NativeDPMessage: noteOtherEvent,
  NativeDpTimeoutMessage: passOverTimeout,
  DeviceSyncUploadSuccessMessage: ({ lastUploadedDeviceSync: known }, { result }) =>
    result.syncStartMillis === known?.syncStartMillis
      ? NOTHING
      : { set: { lastUploadedDeviceSync: result }, effects: [saveLastUploadedDeviceSync()] },
  UISyncUpdateMessage: finishUIUpdate,

  RefreshFeatureTreatmentsCompleteMessage: (_, { result }) => ({
    set: { isRefreshingTreatments: false },
    metrics: {
      counters: { RefreshFeatureTreatments: { SuccessRate: Number(result === 'Success') } },
    },
  }),
};

const updateRules: Rules = {
  UISyncRequestMessage: ({ trackedDataPipelineTraceId: tracked }, { traceId }) =>
    traceId === tracked ? { set: { uiUpdateInProgress: true } } : NOTHING,
  NativeDPMessage: watchDuringUpdate,
};

const TABLE: Record<Phase, Rules> = {
  None: triggerRules,
  DeviceSync: requestRules,
  DataPipelineBackgroundWork: pipelineRules,
  UIUpdate: updateRules,
  UIUpdateAfterFailure: { NativeDPMessage: watchDuringUpdate },
  // A band that comes back with the network doesn't wait for it, nor does who pulls.
  UIUpdateUnasked: { ...updateRules, ...triggerRules },
};

function findChange<Type extends MessageType>(state: SyncState, message: MessageOf<Type>): Change {
  const rule: Rules[Type] = TABLE[phaseOf(state)][message.type] ?? EVERYWHERE[message.type];
  return rule?.(state, message) ?? NOTHING;
}

/** The state after a message, and what is to be done. It's the same object if nothing changes. */
export function advance(before: SyncState, message: MessageOf): StateUpdate<SyncState, SyncEffect> {
  const { set, effects = [], metrics } = findChange(before, message);
  const changed = { ...before, ...set };
  const next = showUnseenUpload(changed);
  const after = { ...changed, ...next.set };
  return {
    state: shallowEqual(before, after) ? before : after,
    effects: [...effects, ...(next.effects ?? [])],
    metrics,
  };
}
