import { initializeDisplayContext } from '#core/display-context';
import { afterFirstFigures } from '#core/lifecycle';
import type { DomainManifest } from '#core/manifest';
import { navigateToLoggedOutPage } from '#core/navigation';
import { commonAuthSetLoggedOut, dispatch } from '#core/store';
import { removeForsakenAccounts, removePersonRecords } from '#platform/authentication';
import { removeTELVOSyncInformation } from '#platform/usage';
import { retry } from '#platform/utilities';
import { initializeSettings } from '#settings/stored';

import { getAccountServices } from './preparation';

/**
 * Starts the syncs after home's first figures, which a sync would hold up. Nothing that the band
 * has is lost by then.
 */
async function startSyncing(): Promise<void> {
  await afterFirstFigures();
  const [services, { startBandDataUpload }] = await Promise.all([
    getAccountServices(),
    import('#connectivity/band-data'),
  ]);
  startBandDataUpload();
  // After a failure this tries again, as nothing else would start the syncs in this run.
  await Promise.all([retry(services.startSyncing), removeForsakenAccounts()]);
}

/** No part of the registry: only the lifecycle knows it, and runs its hooks last. */
export const platformManifest = {
  name: 'RivuzeShellPlatform',
  pages: {},
  debugPages: {},
  lifecycleHandler: {
    async onMainExperience() {
      initializeDisplayContext();
      await Promise.all([
        startSyncing(),
        // The settings are read again, as a sign-out takes them out of the store.
        initializeSettings(),
      ]);
    },

    async onLogout() {
      dispatch(commonAuthSetLoggedOut());
      navigateToLoggedOutPage();
      await Promise.all([removeTELVOSyncInformation(), removePersonRecords()]);
    },
  },
} satisfies DomainManifest;
