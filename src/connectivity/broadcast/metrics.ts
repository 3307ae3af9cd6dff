import { createEventLogger } from '#platform/analytics';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const broadcastMetrics = createMetrics({
  serviceName: 'RivuzeDeviceConnectivity',
  metrics: {
    SetBleBroadcast: [
      ...DECORATED_METRICS,
      'BluetoothEnabled',
      'AccessoryConnected',
      'SettingToggled',
    ],
    GetBleBroadcast: DECORATED_METRICS,
    GetBleHRBroadcastPairedDevices: DECORATED_METRICS,
    ClearBleHRBroadcastPairing: DECORATED_METRICS,
    NavigateBleBroadcast: ['SettingsPage', 'SettingsMainPage'],
  },
});

export const logEvent = createEventLogger();
