import { unpairStoredAccessory, type Accessory } from '#connectivity/accessory';
import { BleBroadcastSettingContextProvider } from '#connectivity/broadcast';
import { initializeWifiConnectionStatusProvider } from '#connectivity/devices';
import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    BleBroadcastSettingsPage: undefined;
    BleBroadcastSettingsMainPage: undefined;
    BleBroadcastSettingLearnMorePage: undefined;
    TextMessagesPage: undefined;
    DevicePage: undefined;
    RemoveDevicePage: undefined;

    AccessoryScannerPage: undefined;
    BatteryLevelDebugPage: undefined;
    // Pages for one band. Without the parameter, they show the stored band.
    AccessoryDetailPage: { accessory?: Accessory };
    LiveHeartRateLatencyTestPage: { accessory?: Accessory };
    LiveFitnessControllerTestPage: { accessory?: Accessory };
  }
}

// This file runs at every start. It imports what start-up needs anyway, and loads the rest later.
const loadBandData = () => import('#connectivity/band-data');
const loadMonitoring = () => import('#connectivity/monitoring');
const loadProfile = () => import('#connectivity/profile');
const loadRemoval = () => import('#connectivity/removal');
const loadSettings = () => import('#connectivity/settings');
const loadSync = () => import('#connectivity/sync');

export const connectivityManifest = {
  name: 'Connectivity',
  pages: {
    BleBroadcastSettingsPage: {
      screen: loadWhenShown(() => import('./broadcast/pages/BleBroadcastSettingsPage')),
    },
    BleBroadcastSettingsMainPage: {
      screen: loadWhenShown(() => import('./broadcast/pages/BleBroadcastSettingsMainPage')),
    },
    BleBroadcastSettingLearnMorePage: {
      screen: loadWhenShown(() => import('./broadcast/pages/BleBroadcastSettingLearnMorePage')),
    },
    TextMessagesPage: { screen: loadWhenShown(() => import('./messages/TextMessagesPage')) },
    DevicePage: { screen: loadWhenShown(() => import('./device/DevicePage')) },
    HapticNotificationsPage: {
      screen: loadWhenShown(() => import('./device/HapticNotificationsPage')),
    },
    RemoveDevicePage: {
      screen: loadWhenShown(() => import('./device/RemoveDevicePage')),
      options: { gestureEnabled: false },
    },
  },
  debugPages: {
    AccessoryScannerPage: {
      screen: loadWhenShown(() => import('./developer/scanner/AccessoryScannerPage')),
    },
    AccessoryDetailPage: {
      screen: loadWhenShown(() => import('./developer/detail/AccessoryDetailPage')),
    },
    LiveHeartRateLatencyTestPage: {
      screen: loadWhenShown(() => import('./developer/live/LiveHeartRateLatencyTestPage')),
    },
    LiveFitnessControllerTestPage: {
      screen: loadWhenShown(() => import('./developer/live/LiveFitnessControllerTestPage')),
    },
    BatteryLevelDebugPage: {
      screen: loadWhenShown(() => import('./developer/battery/BatteryLevelDebugPage')),
    },
  },
  bleBroadcast: {
    settingsToggleItem: loadWhenShown(() => import('./broadcast/BleBroadcastSettingsItem')),
  },
  contextProviders: [BleBroadcastSettingContextProvider],

  async prepare() {
    await Promise.all([
      loadSync().then((sync) =>
        initializeWifiConnectionStatusProvider(sync.registerOnDataPropagationStart),
      ),
      loadSettings().then((settings) => settings.addAppDeviceSettingsUpdateEventHandler()),
      loadRemoval().then((removal) => {
        removal.registerBluetoothDeregistrationApiProvider();
        return removal.finishBandRemoval();
      }),
    ]);
  },

  async initialize() {
    await afterFirstFigures();
    (await loadRemoval()).removeDeviceOnNetworkConnected();
  },

  lifecycleHandler: {
    async onMainExperience() {
      await Promise.all([
        loadMonitoring().then((monitoring) => monitoring.restoreBandState()),
        loadSettings().then((settings) => settings.initializeAccessorySettingHandlers()),
      ]);
    },

    /** The next account on this phone must not inherit the device. */
    async onLogout() {
      await Promise.all([
        unpairStoredAccessory(),
        loadProfile().then((profile) => profile.ProfileSyncState.clearSyncState()),
        loadRemoval().then((removal) => removal.clearUserPairedOrvelSolvy()),
      ]);
    },
  },

  uiUpdateListener: {
    name: 'BandData',
    update: async ({ traceId }) => (await loadBandData()).ensureNothingRefused(traceId),
  },

  async onPrepareForAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadProfile()).ProfileSyncState.clearSyncState();
  },

  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await loadBandData()).deleteRefused();
  },
} satisfies DomainManifest;
