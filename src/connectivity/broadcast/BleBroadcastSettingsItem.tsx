import { use, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { IcoBluetooth } from '#ui/icons';
import { RivuzeSeparatorView } from '#ui/layout';
import { SettingSectionItem } from '#ui/lists';
import { rivuzeColorsV2 } from '#ui/tokens';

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

/** The last row of the settings. It shows only where the broadcast can be used. */
export default function BleBroadcastSettingsItem() {
  const { fetchCurrentIsBroadcastingBle, ...broadcast } = use(BleBroadcastSettingContext);

  useEffect(() => void fetchCurrentIsBroadcastingBle(), [fetchCurrentIsBroadcastingBle]);

  if (!broadcast.isBleFeatureEnabled || !broadcast.isBleFeatureSupportedByFirmware) return null;

  return (
    <>
      <RivuzeSeparatorView style={styles.separator} />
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
    </>
  );
}

const styles = StyleSheet.create({
  separator: { marginHorizontal: 0, backgroundColor: rivuzeColorsV2.core400 },
});
