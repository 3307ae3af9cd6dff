import type { LifecycleHandler } from '#core/manifest';
import { AccountAuthentication } from '#platform/authentication';

import { initializeLiveNavigation } from '../live/disabledLiveRoutes';
import { runUnawaited } from '../runUnawaited';
import { getAccountServices } from '../start/preparation';
import { initializeAppUpdateCheck } from '../update/initializeAppUpdateCheck';

/** Starts what is needed once in a process, with whichever hook comes first. */
function startOnce(): void {
  initializeLiveNavigation();
  initializeAppUpdateCheck();
}

export const lifecycleHandler: LifecycleHandler = {
  onAccountAuthenticated() {
    // The tokens are requested now, so that the first requests find them in the cache.
    runUnawaited('getAccountAccessToken', AccountAuthentication.getAccountAccessToken);
    runUnawaited('getQsnKvtAccessToken', AccountAuthentication.getQsnKvtAccessToken);
    startOnce();
  },

  onMainExperience() {
    runUnawaited('Initializing the presentation client', async () =>
      (await getAccountServices()).initializePresentation(),
    );
    startOnce();
  },

  onLogout: async () => (await getAccountServices()).clearCaches(),
};
