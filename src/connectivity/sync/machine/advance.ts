/*
 * Holds the transition function of the sync machine as a table of rules. The phase derived from
 * the state picks a set of rules, and a general set answers what that phase leaves open. The
 * change found is then combined with a possible update for an upload that hasn't been shown yet,
 * and applied to the state. No effect runs here: effects are returned as data for the caller.
 */
import { applyChange, createWords, findChange, NOTHING, type EventOf } from '#platform/machine';

import type { StateUpdate } from '../runtime/getStateManagerCreator';
import { logged } from './createSyncMetrics';
import {
  endSyncEffect,
  initializeEffect,
  saveLastUploadedDeviceSync,
  signalErrorMessage,
  type SyncEffect,
} from './effects';
import {
  noteOtherEvent,
  passOverTimeout,
  pipelineRules,
  resumedUploadRules,
  watchDuringUpdate,
  watchForResumedUpload,
} from './pipelineRules';
import { requestRules } from './requestRules';
import type { MessageData, SyncChange, SyncRules } from './rules';
import { NO_SYNC, phaseOf, type Phase, type SyncState } from './SyncState';
import { joinRules, triggerRules } from './triggerRules';
import { finishUIUpdate, showUnseenUpload } from './uiUpdateRules';

const { all } = createWords<SyncState, SyncEffect>();

/** Rules for messages for which a phase has none of its own. */
const EVERYWHERE: SyncRules = {
  RequestInitializeMessage: () => ({ effects: [initializeEffect] }),
  // A start from scratch: a sync that was still running ends as abandoned, since NO_SYNC drops its
  // step and trace. Fields that aren't listed, such as the last trigger, keep their values.
  InitializeMessage: (state, message) => ({
    set: {
      ...NO_SYNC,
      lastSuccessfulSyncTime: message.lastSyncTimestamp,
      appVisibilityState: message.visibility,
      deviceConnectionStatus: message.connectionStatus,
      nativeDataPipelineState: message.dataPipelineState,
      lastUploadedDeviceSync: message.lastUploadedDeviceSync,
      // The sync at the start shows this upload.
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

  ...joinRules,
  AppBackgroundedMessage: () => ({ set: { appVisibilityState: 'background' } }),
  DeviceConnectionMessage: (_, { status }) => ({ set: { deviceConnectionStatus: status } }),

  DeviceSyncRequestMessage: (_, { requestTime }) => ({
    set: { lastDeviceSyncRequestTime: requestTime },
  }),
  NativeDPMessage: noteOtherEvent,
  NativeDpTimeoutMessage: passOverTimeout,
  // The start time identifies an upload, so a repeated report of the known one is neither stored
  // nor saved again.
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

const updateRules: SyncRules = {
  // A request for another trace than the followed one doesn't mark the update as running.
  UISyncRequestMessage: ({ trackedDataPipelineTraceId: tracked }, { traceId }) =>
    traceId === tracked ? { set: { uiUpdateInProgress: true } } : NOTHING,
  NativeDPMessage: watchDuringUpdate,
};

/**
 * Where two sets are spread into one phase, the later one wins for the same message, so their
 * order matters.
 */
const TABLE: Record<Phase, SyncRules> = {
  None: { ...triggerRules, NativeDPMessage: watchForResumedUpload },
  DeviceSync: requestRules,
  DataPipelineBackgroundWork: pipelineRules,
  UIUpdate: updateRules,
  UIUpdateAfterFailure: { NativeDPMessage: watchDuringUpdate },
  // These uploads don't delay a sync that the person starts, or that starts when the band connects.
  UploadUnasked: { ...resumedUploadRules, ...triggerRules },
  UIUpdateUnasked: { ...updateRules, ...triggerRules },
};

/**
 * Returns the state after a message, and the effects. If nothing changes, the state is the same
 * object.
 */
export function advance(
  before: SyncState,
  message: EventOf<MessageData>,
): StateUpdate<SyncState, SyncEffect> {
  // The phase comes from the state before the message, so a message that starts a step is still
  // handled by the rules of the step it leaves.
  const rules = [TABLE[phaseOf(before)], EVERYWHERE];
  const change: SyncChange = findChange(rules, before, message) ?? NOTHING;
  // This check sees the state as the change leaves it, so a sync that starts or ends with this
  // very message is taken into account.
  const shown = all(change, showUnseenUpload({ ...before, ...change.set }));
  return { ...applyChange(before, shown), metrics: change.metrics };
}
