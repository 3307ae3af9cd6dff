import type { LifecycleHandler } from '#core/manifest';
import { AccountAuthentication } from '#platform/authentication';
import { meshLineClient } from '#platform/health-data';
import { MorvaClient } from '#platform/privacy-client';
import { rivuzePresentationClient } from '#presentation/client';

import { initializeLiveNavigation } from '../live/disabledLiveRoutes';
import { presentationManifests } from '../presentationManifests';
import { runUnawaited } from '../runUnawaited';
import { initializeAppUpdateCheck } from '../update/initializeAppUpdateCheck';

/** Both start once in a process, with whichever hook comes first. */
function startAccountServices(): void {
  initializeLiveNavigation();
  initializeAppUpdateCheck();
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

export const lifecycleHandler: LifecycleHandler = {
  onAccountAuthenticated() {
    // Asked for now, so that the first requests find them in the cache.
    runUnawaited('getAccountAccessToken', AccountAuthentication.getAccountAccessToken);
    runUnawaited('getQsnKvtAccessToken', AccountAuthentication.getQsnKvtAccessToken);
    startAccountServices();
  },

  onMainExperience() {
    runUnawaited('Initializing the presentation client', () =>
      rivuzePresentationClient.initialize(presentationManifests),
    );
    startAccountServices();
  },

  onLogout: clearCaches,
};
