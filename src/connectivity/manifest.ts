import { unpairStoredAccessory } from '#connectivity/accessory';
import { BleBroadcastSettingContextProvider } from '#connectivity/broadcast';
import { initializeWifiConnectionStatusProvider } from '#connectivity/devices';
import { restoreBandState } from '#connectivity/monitoring';
import { registerOnDataPropagationStart } from '#connectivity/sync';
import { loadWhenShown, type DomainManifest } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    DevicePage: undefined;
    RemoveDevicePage: undefined;
  }
}

// This file runs at every start. It imports what start-up needs anyway, and loads the rest later.
const loadProfile = () => import('#connectivity/profile');
const loadRemoval = () => import('#connectivity/removal');
const loadSettings = () => import('#connectivity/settings');

export const connectivityManifest = {
  name: 'Connectivity',
  pages: {
    DevicePage: { screen: loadWhenShown(() => import('./device/DevicePage')) },
    HapticNotificationsPage: {
      screen: loadWhenShown(() => import('./device/HapticNotificationsPage')),
    },
    RemoveDevicePage: {
      screen: loadWhenShown(() => import('./device/RemoveDevicePage')),
      options: { gestureEnabled: false },
    },
  },
  debugPages: {},
  contextProviders: [BleBroadcastSettingContextProvider],

  async initialize() {
    initializeWifiConnectionStatusProvider(registerOnDataPropagationStart);
    await Promise.all([
      loadSettings().then((settings) => settings.addAppDeviceSettingsUpdateEventHandler()),
      loadRemoval().then((removal) => removal.registerBluetoothDeregistrationApiProvider()),
    ]);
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
        loadRemoval().then((removal) => removal.clearUserPairedOrvelSolvy()),
      ]);
    },
  },

  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadProfile()).deleteProfileData();
  },
} satisfies DomainManifest;
