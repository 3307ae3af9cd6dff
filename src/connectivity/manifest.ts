import { unpairStoredAccessory } from '#connectivity/accessory';
import { BleBroadcastSettingContextProvider } from '#connectivity/broadcast';
import { initializeWifiConnectionStatusProvider } from '#connectivity/devices';
import { restoreBandState } from '#connectivity/monitoring';
import { registerOnDataPropagationStart } from '#connectivity/sync';
import type { DomainManifest } from '#core/manifest';

// This file runs at every start. It imports what start-up needs anyway, and loads the rest later.
const loadProfile = () => import('#connectivity/profile');
const loadSettings = () => import('#connectivity/settings');

export const connectivityManifest = {
  name: 'Connectivity',
  pages: {},
  debugPages: {},
  contextProviders: [BleBroadcastSettingContextProvider],

  async initialize() {
    initializeWifiConnectionStatusProvider(registerOnDataPropagationStart);
    await (await loadSettings()).addAppDeviceSettingsUpdateEventHandler();
  },

  lifecycleHandler: {
    async onMainExperience() {
      await Promise.all([
        restoreBandState(),
        loadSettings().then((settings) => settings.initializeAccessorySettingHandlers()),
      ]);
    },

    /** The next account on this phone inherits no device. */
    async onLogout() {
      await Promise.all([
        unpairStoredAccessory(),
        loadProfile().then((profile) => profile.ProfileSyncState.clearSyncState()),
      ]);
    },
  },

  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadProfile()).deleteProfileData();
  },
} satisfies DomainManifest;
