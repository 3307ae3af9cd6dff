import { use, useEffect } from 'react';

import { navigate } from '#core/navigation';
import { IcoBluetooth } from '#ui/icons';
import { SettingSectionItem } from '#ui/lists';

import { broadcastMetrics, logEvent } from './metrics';
import { BleBroadcastSettingContext } from './setting/BleBroadcastSettingContext';
import { getString } from './strings';

function openMainPage() {
  void logEvent('settings_ble_broadcast_main_page');
  broadcastMetrics.recordCounter('NavigateBleBroadcast', 'SettingsMainPage', 1);
  navigate('BleBroadcastSettingsMainPage');
}

function openSimplePage() {
  broadcastMetrics.recordCounter('NavigateBleBroadcast', 'SettingsPage', 1);
  navigate('BleBroadcastSettingsPage');
}

/** The last row of the settings. It only shows if the band supports the broadcast. */
export default function BleBroadcastSettingsItem() {
  const { fetchCurrentIsBroadcastingBle, ...broadcast } = use(BleBroadcastSettingContext);

  useEffect(() => void fetchCurrentIsBroadcastingBle(), [fetchCurrentIsBroadcastingBle]);

  if (!broadcast.isBleFeatureEnabled || !broadcast.isBleFeatureSupportedByFirmware) return null;

  return (
    <SettingSectionItem
      name={getString('ble_settings_header')}
      description={getString(
        broadcast.isBroadcastingBle
          ? 'ble_settings_broadcasting_on'
          : 'ble_settings_broadcasting_off',
      )}
      icon={IcoBluetooth}
      onPress={broadcast.isBleFeatureNumberPairedDevicesSupported ? openMainPage : openSimplePage}
      testID="bleBroadcastSettingsButton"
    />
  );
}
