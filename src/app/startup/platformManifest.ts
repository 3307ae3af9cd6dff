import { initializeDisplayContext } from '#core/display-context';
import type { DomainManifest } from '#core/manifest';
import { navigateToLoggedOutPage } from '#core/navigation';
import { commonAuthSetLoggedOut, dispatch } from '#core/store';
import { removePersonRecords } from '#platform/authentication';
import { removeTELVOSyncInformation } from '#platform/usage';
import { initializeSettings } from '#settings/stored';

import { getAccountServices } from './preparation';

async function startUploader(): Promise<void> {
  const { startBandDataUpload } = await import('#connectivity/band-data');
  startBandDataUpload();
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
        getAccountServices().then(({ startSyncing }) => startSyncing()),
        startUploader(),
        // Again, as a sign-out takes them out of the store.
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
