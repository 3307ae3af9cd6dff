// Services that the shell only needs with an account or a band. `preparation` loads this file.
import { initializeSyncManager, startUiSyncEventBusMetricsStateMachine } from '#connectivity/sync';
import { getManifests } from '#core/manifest';
import { Authentication, subscribeToPersonChange } from '#platform/authentication';
import { initializeDeviceLogsUploadRetryManager } from '#platform/device-logs';
import { initializeMeshLineClient, meshLineClient } from '#platform/health-data';
import { MorvaClient } from '#platform/privacy-client';
import { finishDeletion } from '#platform/uploads';
import { Log, networkStatusSubject, persistentDebounce } from '#platform/utilities';
import { rivuzePresentationClient } from '#presentation/client';

import { presentationManifests } from '../presentationManifests';
import { runUnawaited } from '../runUnawaited';
import { initializeAccessoryManagement } from './initializeAccessoryManagement';

async function initializeHealthData(): Promise<void> {
  const setReachable = await initializeMeshLineClient(
    Authentication,
    Log,
    true,
    persistentDebounce,
  );
  networkStatusSubject.subscribe((status) => setReachable(status?.isInternetReachable ?? true));
}

/** Empties all caches, even if one fails, as no account may read the last one's data. */
async function clearCaches(): Promise<void> {
  const steps = [
    () => meshLineClient.cache.reset(),
    () => meshLineClient.clearStore(),
    () => MorvaClient.getInstance().clearCache(),
    () => rivuzePresentationClient.clearCache(),
  ];
  const failures: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      failures.push(error);
    }
  }
  if (failures.length > 0) throw failures[0];
}

/**
 * Starts the services. Call it once in a process. Returns functions for the shell's lifecycle
 * hooks.
 */
export function startAccountServices() {
  const steps = {
    initializeHealthData,
    initializeAccessoryManagement,
    initializeDeviceLogsUploadRetryManager,
    startUiSyncEventBusMetricsStateMachine,
  };
  for (const [name, step] of Object.entries(steps)) runUnawaited(name, step);
  // A deletion is also finished when the person changes, as onboarding chooses one long after the
  // start.
  subscribeToPersonChange(() => runUnawaited('Finishing a deletion', finishDeletion));

  return {
    finishDeletion,
    initializePresentation: () => rivuzePresentationClient.initialize(presentationManifests),
    startSyncing: () => initializeSyncManager(getManifests()),
    clearPresentationCache: () => rivuzePresentationClient.clearCache(),
    clearCaches,
  };
}
