import { initializeSyncManager } from '#connectivity/sync';
import { initializeDisplayContext } from '#core/display-context';
import { getManifests, type DomainManifest } from '#core/manifest';
import { navigateToLoggedOutPage } from '#core/navigation';
import { commonAuthSetLoggedOut, dispatch } from '#core/store';
import { removeTELVOSyncInformation } from '#platform/usage';
import { initializeSettings } from '#settings/stored';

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
        initializeSyncManager(getManifests()),
        startUploader(),
        // Again, as a sign-out takes them out of the store.
        initializeSettings(),
      ]);
    },

    async onLogout() {
      dispatch(commonAuthSetLoggedOut());
      navigateToLoggedOutPage();
      await removeTELVOSyncInformation();
    },
  },
} satisfies DomainManifest;
