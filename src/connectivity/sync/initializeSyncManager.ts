import { hasUserCompletedOobe } from '#connectivity/onboarding-status';
import {
  appBackgroundedMessage,
  appForegroundedMessage,
  initialUISyncState,
  mostRecentUploadedDeviceSyncUpdateMessage,
  nativeDPMessage,
  onChangeForSyncStateObservable,
  requestInitializeMessage,
  uiSyncLogTag,
  UISyncManagerRef,
  type UISyncManager,
} from '#connectivity/sync-state';
import { subscribeToLifecycle } from '#core/lifecycle';
import type { DomainManifest } from '#core/manifest';
import { onAppStateChange, registerDataPipelineSyncListener } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import { createCustomError, createLogger } from '#platform/utilities';

import { createUISyncManager } from './createUISyncManager';
import { createUISyncEffectFunctionality } from './effects/createUISyncEffectFunctionality';
import { withStartTime } from './effects/pipelineEvents';
import { isInForeground, isInMainExperience } from './effects/visibility';
import { syncDiagnosticChannel } from './observers/syncDiagnosticChannel';
import { uiSyncMetrics } from './observers/uiSyncMetrics';

export const UISyncInitializationError = createCustomError('UISyncInitializationError');

const log = createLogger(uiSyncLogTag);

let starting: Promise<void> | undefined;

async function followPipeline({ send }: UISyncManager) {
  await registerDataPipelineSyncListener((reported) => {
    const event = withStartTime(reported);
    const { currentStage, syncStartMillis } = event;
    // This is also for traces that the machine has given up, as a paused upload continues by
    // itself.
    if (currentStage === 'DownChannel' && syncStartMillis !== undefined) {
      void send(mostRecentUploadedDeviceSyncUpdateMessage({ syncStartMillis }));
    }
    void send(nativeDPMessage(event, Date.now()));
  });
}

function followVisibility({ send }: UISyncManager, resumeWait: () => void) {
  const leave = () => void send(appBackgroundedMessage(Date.now()));

  function comeBack() {
    // This comes first, as otherwise the machine would still wait for an overdue answer and start
    // no new sync.
    resumeWait();
    if (isInForeground()) void send(appForegroundedMessage(Date.now()));
  }

  onAppStateChange((status) => {
    if (status === 'active') comeBack();
    if (status === 'background') leave();
  });
  subscribeToLifecycle(() => (isInMainExperience() ? comeBack() : leave()));
}

/** Forgets a sync that is under way, at a start and when the person changes. */
async function beginAnew({ send }: UISyncManager) {
  await send(requestInitializeMessage);
  if (isInForeground()) await send(appForegroundedMessage(Date.now()));
}

async function start(manifests: readonly DomainManifest[]) {
  log.info('Initializing the UISyncManager');
  if (!(await hasUserCompletedOobe())) {
    const message = 'UISyncManager cannot be initialized until OOBE is done.';
    log.error(message);
    throw new UISyncInitializationError(message);
  }

  const effectImplementation = createUISyncEffectFunctionality(
    manifests.flatMap(({ uiUpdateListener }) => uiUpdateListener ?? []),
  );
  const manager = createUISyncManager({
    name: uiSyncLogTag,
    listeners: [(state) => log.info(JSON.stringify(state)), onChangeForSyncStateObservable],
    diagnosticChannel: syncDiagnosticChannel(),
    effectImplementation,
    initialState: initialUISyncState,
  });

  await followPipeline(manager);
  followVisibility(manager, effectImplementation.resumeWait);
  // An upload waits for its own person, who may never return, so the next person must not wait for
  // it.
  subscribeToPersonChange(() => void beginAnew(manager));
  await beginAnew(manager);
  UISyncManagerRef.notifyManagerListeners(manager);
}

/**
 * Creates the only sync manager, which from then on follows the application's state and lifecycle.
 * It doesn't wait for the first sync. Rejects before onboarding is completed.
 */
export const initializeSyncManager = uiSyncMetrics.decorateAsync('initializeSyncManager')(async (
  manifests: readonly DomainManifest[],
): Promise<void> => {
  if (UISyncManagerRef.initialized()) {
    log.info('UISyncManager already initialized from a previous launch.');
    return;
  }
  starting ??= start(manifests).finally(() => (starting = undefined));
  await starting;
});
