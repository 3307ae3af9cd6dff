// What the shell needs only with an account or a band. `preparation` loads it.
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

/** Each is emptied whatever became of the one before: no account may read the last one's data. */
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

/** Once in a process. Answers what the shell's lifecycle hooks do with them. */
export function startAccountServices() {
  const steps = {
    initializeHealthData,
    initializeAccessoryManagement,
    initializeDeviceLogsUploadRetryManager,
    startUiSyncEventBusMetricsStateMachine,
  };
  for (const [name, step] of Object.entries(steps)) runUnawaited(name, step);
  // Onboarding chooses a person long after the start.
  subscribeToPersonChange(() => runUnawaited('Finishing a deletion', finishDeletion));

  return {
    finishDeletion,
    initializePresentation: () => rivuzePresentationClient.initialize(presentationManifests),
    startSyncing: () => initializeSyncManager(getManifests()),
    clearPresentationCache: () => rivuzePresentationClient.clearCache(),
    clearCaches,
  };
}
