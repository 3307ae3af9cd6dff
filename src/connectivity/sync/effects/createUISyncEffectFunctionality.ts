/*
 * Does the work that the sync machine asks for and reports back to it with messages. A sync passes
 * through the request to the band, the wait for the data pipeline and the update of the pages, and
 * these steps share one deadline, so setting the limit of a step ends that of the step before.
 * Answers that come after their limit are dropped. The same functions report the stages to the
 * event bus and plan another sync after a failure.
 */
import {
  deviceSyncRequestMessage,
  deviceSyncResultMessage,
  initializationFailureMessage,
  lastSyncErrorStringIdBehaviorSubject,
  nativeDPTimeoutMessage,
  nextSyncMessage,
  refreshFeatureTreatmentsResultMessage,
  uiSyncRequestMessage,
  uiSyncUpdateMessage,
  type DeviceSyncResult,
  type UISyncManager,
  type UISyncResult,
} from '#connectivity/sync-state';
import type { UIUpdateListener } from '#core/manifest';
import { ALL_FEATURES, refreshFeatureTreatments } from '#platform/configuration';
import { askAgainLater, describeError, networkStatusSubject, timeout } from '#platform/utilities';

import { reportStage } from '../bus/OrvelUiSyncEventBus';
import { performSessionHealthCheck } from '../errors/performSessionHealthCheck';
import { showErrorToast } from '../errors/showErrorToast';
import { storeLastSyncTime } from '../last-sync/lastSyncTime';
import type { SyncEnding } from '../machine/effects';
import type { SyncCause } from '../machine/SyncState';
import { createDeadline } from './createDeadline';
import { gatherInitialState, saveLastUploadedDeviceSync } from './gatherInitialState';
import { log, toErrorRecord } from './log';
import { requestDeviceSync } from './requestDeviceSync';
import { runUIUpdate } from './runUIUpdate';

const INITIALIZE_LIMIT_MS = 10_000;
const REQUEST_LIMIT_MS = 30_000;
const PIPELINE_SILENCE_LIMIT_MS = 60_000;
const UI_UPDATE_LIMIT_MS = 30_000;

type Send = UISyncManager['send'];

/**
 * Only a definite false counts as offline. A status that is missing or not yet known doesn't.
 */
const isOffline = () => networkStatusSubject.getValue()?.isInternetReachable === false;

async function initialize(send: Send) {
  // An error and an exceeded limit both become a message, so the machine gets an answer in either
  // case.
  const answer = await timeout(gatherInitialState(), INITIALIZE_LIMIT_MS).catch((error: unknown) =>
    initializationFailureMessage(toErrorRecord(error)),
  );
  await send(answer);
}

async function refreshTreatments(send: Send) {
  try {
    await timeout(refreshFeatureTreatments(ALL_FEATURES), REQUEST_LIMIT_MS);
    await send(refreshFeatureTreatmentsResultMessage('Success'));
  } catch (error) {
    log.warn(`The feature treatments weren't refreshed: ${describeError(error)}`);
    await send(refreshFeatureTreatmentsResultMessage('Failure'));
  }
}

/**
 * A failed health check is only logged and doesn't stop the sync. The check may outlast the limit,
 * so whether the sync is still wanted is asked after it and not before.
 */
async function checkAndRequest(cause: SyncCause, isWanted: () => boolean) {
  await performSessionHealthCheck(cause).catch((error: unknown) =>
    log.error(`The session's health wasn't checked: ${describeError(error)}`),
  );
  if (isWanted()) reportStage({ type: 'ACCESSORY_SYNC_START_SIGNAL' });
  return requestDeviceSync(cause, isWanted);
}

/**
 * Carries out the machine's effects. The request, the timer and the update return before their work
 * is done.
 */
export function createUISyncEffectFunctionality(listeners: readonly UIUpdateListener[]) {
  // A sync only has one step at a time to wait for.
  const deadline = createDeadline();
  // Failed syncs in a row, which `askAgainLater` gets. A failure after a sync that the user
  // started gives 1, and if the two follow-up syncs fail as well, they give 2 and 3.
  let failuresInARow = 0;
  let stopAsking = () => {};

  function triggerDeviceSync(requestTime: number, cause: SyncCause, send: Send) {
    // Drops the follow-up that an earlier failure has planned, as this sync takes its place.
    stopAsking();
    function answer(result: DeviceSyncResult) {
      if (result.type === 'DeviceSyncSuccessResult') {
        const hasMissedBand = result.outcome.type === 'UnsuccessfullyAttempted';
        reportStage({ type: 'DATA_PROPAGATION_START_SIGNAL', payload: { hasMissedBand } });
      }
      void send(deviceSyncResultMessage(result, requestTime));
    }

    // The limit is set before anything else, so it also covers the health check. It isn't cleared
    // when the answer comes, but runs until the next step sets its own limit or the sync ends.
    const isAwaited = deadline.set(REQUEST_LIMIT_MS, () =>
      answer({ type: 'DeviceSyncFailureResult', reason: 'SYNC_REQUEST_TIMEOUT' }),
    );
    void send(deviceSyncRequestMessage(requestTime));
    reportStage({ type: 'PRECHECK_START_SIGNAL', payload: { syncStartReason: cause } });
    // Once the limit has expired or was replaced, `isAwaited` gives false. Without this check, an
    // answer after 31 seconds would follow the timeout that was sent at 30.
    void checkAndRequest(cause, isAwaited).then((result) => isAwaited() && answer(result));
  }

  function startDataPipelineTimeout(traceId: string, send: Send) {
    // Each call starts the 60 seconds again, so the limit measures the time since the last call
    // and not the whole upload.
    deadline.set(
      PIPELINE_SILENCE_LIMIT_MS,
      () => void send(nativeDPTimeoutMessage(traceId, Date.now())),
    );
  }

  function startUIUpdate(traceId: string, syncStartTime: number, send: Send) {
    const answer = (result: UISyncResult) => void send(uiSyncUpdateMessage(result, Date.now()));
    // Shared with `runUIUpdate`. The listeners that are in it when the limit expires are named in
    // the log.
    const running = new Set<UIUpdateListener>();

    const isAwaited = deadline.set(UI_UPDATE_LIMIT_MS, () => {
      for (const { name } of running) log.error(`The update of ${name} took too long.`);
      answer({ type: 'Failure', traceId, isOffline: isOffline() });
    });
    reportStage({ type: 'FINALIZE_SYNC_START_SIGNAL' });

    // The update waits for this send, so the machine has been given the request before any
    // listener runs. A result after the limit is dropped, as the failure has been sent by then.
    void send(uiSyncRequestMessage(traceId))
      .then(() => runUIUpdate(listeners, { traceId, syncStartTime }, running))
      .then((result) => isAwaited() && answer(result));
  }

  function endSync(ending: SyncEnding, isFollowUp: boolean, send: Send) {
    // Without this, the limit of the last step could still send its message after the sync has
    // ended.
    deadline.clear();
    stopAsking();
    reportStage({ type: 'SYNC_END_SIGNAL', payload: { ending } });
    if (ending !== 'Failed') return;

    // Another sync is planned, as nobody reports when a service works again.
    failuresInARow = isFollowUp ? failuresInARow + 1 : 1;
    // The function that cancels the plan is kept, and both the next request and the next end of a
    // sync call it first.
    stopAsking = askAgainLater(failuresInARow, () => void send(nextSyncMessage(Date.now())));
  }

  return {
    initialize,
    triggerDeviceSync,
    startDataPipelineTimeout,
    startUIUpdate,
    endSync,
    persistLastSyncTime: storeLastSyncTime,
    saveLastUploadedDeviceSync,
    signalError: showErrorToast,
    signalSuccess: async () => lastSyncErrorStringIdBehaviorSubject.next('NotAvailable'),
    refreshFeatureTreatments: refreshTreatments,
    /**
     * Restarts the time limit after a return from the background, where timers and the phone's own
     * work stop.
     */
    resumeWait: deadline.resume,
  };
}

export type UISyncEffectFunctionality = ReturnType<typeof createUISyncEffectFunctionality>;
