/*
 * Derives the effects of a message by comparing the state before it with the state after it. Three
 * deciders look at the same pair: what to store, how a sync has ended or failed, and which work
 * comes next. Their lists are joined in that order, and they only describe effects without running
 * them.
 */
import type {
  DeviceSyncResult,
  SyncErrorStringId,
  SyncStep,
  UISyncMessage,
} from '#connectivity/sync-state';
import type { DataPipelineEvent } from '#native';

import { isSyncErrorStringId } from '../errors/syncErrors';
import {
  endSyncEffect,
  initializeEffect,
  persistLastSyncTime,
  refreshFeatureTreatmentsEffect,
  saveLastUploadedDeviceSync,
  signalErrorMessage,
  signalSuccessMessage,
  startUIUpdateEffect,
  triggerDeviceSyncEffect,
  triggerStartDataPipelineTimeout,
  type SyncEffect,
} from './effects';
import { isIdle } from './IsSyncingHandler';
import type { SyncState } from './SyncState';

const ERROR_BY_STAGE: Record<DataPipelineEvent['currentStage'], SyncErrorStringId> = {
  ReadAccessory: 'ERROR_COMMUNICATING_WITH_ACCESSORY',
  UploadToCloud: 'UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR',
  DownChannel: 'UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR',
};

/**
 * A successful result wraps an outcome that may still carry a reason, so the inner answer is
 * checked there. An outcome without a reason gives no error.
 */
function errorOfAnswer(result: DeviceSyncResult): SyncErrorStringId | undefined {
  const answer = result.type === 'DeviceSyncSuccessResult' ? result.outcome : result;
  if (!('reason' in answer)) return undefined;
  // A reason that isn't a known string id falls back to the general communication error.
  return isSyncErrorStringId(answer.reason) ? answer.reason : 'ERROR_COMMUNICATING_WITH_ACCESSORY';
}

/** For a message that the machine has taken. */
function findError(after: SyncState, message: UISyncMessage): SyncErrorStringId | undefined {
  if (message.type === 'DeviceSyncResultMessage') return errorOfAnswer(message.result);
  if (message.type === 'NativeDpTimeoutMessage') return 'DATA_PIPELINE_TIME_OUT';

  // While a step is still expected after the event, a pause or failure in it gives no error here.
  if (message.type === 'NativeDPMessage' && after.nextExpectedStep === 'None') {
    const { overallStatus, currentStage } = message.value;
    if (overallStatus === 'Paused') return 'NO_INTERNET';
    if (overallStatus === 'Failed') return ERROR_BY_STAGE[currentStage];
  }
  if (message.type === 'UISyncUpdateMessage' && message.result.type === 'Failure') {
    return message.result.isOffline ? 'NO_INTERNET' : 'UI_SYNC_UI_UPDATE_ERROR';
  }
  return undefined;
}

function nextWork(before: SyncState, after: SyncState, message: UISyncMessage): SyncEffect[] {
  const { lastSyncTriggerTime: trigger, trackedDataPipelineTraceId: traceId } = after;
  if (!trigger) return [];
  // True only for the message that moves into the step, so staying in it doesn't start the work
  // again.
  const enters = (step: SyncStep) =>
    after.nextExpectedStep === step && before.nextExpectedStep !== step;

  if (enters('DeviceSync')) {
    const request = triggerDeviceSyncEffect(trigger.timestamp, trigger.cause);
    const startsRefresh = after.isRefreshingTreatments && !before.isRefreshingTreatments;
    return startsRefresh ? [request, refreshFeatureTreatmentsEffect(trigger.timestamp)] : [request];
  }
  if (traceId === undefined) return [];

  // Each pipeline event that changes the state restarts the time limit, so it measures the silence
  // since the last one, not the whole upload.
  const isSignOfLife = enters('DataPipelineBackgroundWork') || message.type === 'NativeDPMessage';
  if (after.nextExpectedStep === 'DataPipelineBackgroundWork' && isSignOfLife) {
    return [triggerStartDataPipelineTimeout({ traceId })];
  }
  // An update that was already running when the step is reached isn't started twice.
  if (enters('UIUpdate') && !before.uiUpdateInProgress) {
    return [startUIUpdateEffect(traceId, trigger.timestamp)];
  }
  return [];
}

function thingsToKeep(before: SyncState, after: SyncState, message: UISyncMessage): SyncEffect[] {
  if (message.type === 'DeviceSyncUploadSuccessMessage') return [saveLastUploadedDeviceSync()];

  const time = after.lastSuccessfulSyncTime;
  // Only an update's result that moves the time is stored; a time loaded at initialization isn't
  // written back.
  const isNew = message.type === 'UISyncUpdateMessage' && time !== before.lastSuccessfulSyncTime;
  return isNew && time !== undefined ? [persistLastSyncTime(time)] : [];
}

function verdict(before: SyncState, after: SyncState, message: UISyncMessage): SyncEffect[] {
  const error = findError(after, message);
  const hasEnded = !isIdle(before) && isIdle(after);

  // The error goes out ahead of the sync's end, and also when the sync goes on.
  if (error) return [signalErrorMessage(error), ...(hasEnded ? [endSyncEffect('Failed')] : [])];
  if (!hasEnded) return [];
  if (message.type !== 'UISyncUpdateMessage') return [endSyncEffect('Abandoned')];

  // Fresh pages don't make up for a missed band or a failed pipeline: their error stays.
  if (before.nextExpectedStep === 'None') return [endSyncEffect('Failed')];
  if (before.hasMissedBand) return [endSyncEffect('Succeeded')];
  return [signalSuccessMessage(), endSyncEffect('Succeeded')];
}

/** What has to be done now that the message has turned one state into the other. Pure. */
export function decideEffects(
  before: SyncState,
  after: SyncState,
  message: UISyncMessage,
): SyncEffect[] {
  if (message.type === 'RequestInitializeMessage') return [initializeEffect];
  if (message.type === 'InitializationFailureMessage') {
    return [signalErrorMessage('UI_SYNC_INIT_ERROR')];
  }
  // An unchanged object means that nothing followed from the message. The two messages above are
  // answered before this check, as they need no change of state.
  if (after === before) return [];

  return [thingsToKeep, verdict, nextWork].flatMap((decide) => decide(before, after, message));
}
