import { StyleSheet, View } from 'react-native';

import { isBandDeviceType, mapDeviceType, type DeviceInformation } from '#connectivity/accessory';
import { SettingsCardLastSyncStatus } from '#connectivity/sync';
import { useStoreSelector } from '#core/store';
import {
  DeviceImage,
  SettingsCardAccessoryStatus,
  SettingsCardBatteryStatus,
  SettingsCardMicStatus,
  WristSelectionSettingsSection,
} from '#ui/devices';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const PICTURE_SIZE = 120;

const CHARGE: Record<DeviceInformation['batteryStatus'], string | undefined> = {
  UNKNOWN: undefined,
  DISCHARGING: 'On battery',
  CHARGING: 'Charging',
  FULL: 'Fully charged',
};

function Fact({ name, value = '--' }: { name: string; value?: string }) {
  return (
    <View accessible style={styles.fact}>
      <RivuzeText style={styles.secondary}>{name}</RivuzeText>
      <RivuzeText selectable style={styles.value}>
        {value}
      </RivuzeText>
    </View>
  );
}

/** The stored band as the rest of the application sees it, as all of this comes from the store. */
export function StoredBandSummary() {
  const stored = useStoreSelector(({ common }) => common?.accessory);

  if (!stored?.accessory) {
    return (
      <View style={[styles.summary, styles.empty]}>
        <DeviceImage deviceType="rossel" style={styles.away} />
        <RivuzeText style={styles.name}>No band is paired</RivuzeText>
        <RivuzeText style={styles.secondary}>Scan, then touch your band.</RivuzeText>
      </View>
    );
  }

  const { accessory, deviceInformation: device, firmwareInformation: firmware } = stored;
  const isConnected = stored.accessoryStatus === 'Connected';
  const model =
    device && isBandDeviceType(device.deviceType) ? mapDeviceType(device.deviceType) : 'unknown';

  return (
    <View style={styles.summary}>
      <RivuzeText role="heading" aria-level={2} style={styles.name}>
        {accessory.name ?? accessory.identifier}
      </RivuzeText>
      <View style={styles.card}>
        <View style={styles.status}>
          <SettingsCardAccessoryStatus deviceType={model} />
          <SettingsCardBatteryStatus />
          <SettingsCardLastSyncStatus />
          <SettingsCardMicStatus />
          <WristSelectionSettingsSection />
        </View>
        <DeviceImage deviceType={model} width={PICTURE_SIZE} style={!isConnected && styles.away} />
      </View>
      <Fact name="Power" value={isConnected && device ? CHARGE[device.batteryStatus] : undefined} />
      <Fact name="Firmware" value={firmware?.versionName} />
      <Fact name="Serial number" value={device?.serialNumber} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: rivuzeSpacing.small, padding: rivuzeSpacing.outsideGutter },
  empty: { alignItems: 'center' },
  name: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  card: { flexDirection: 'row', alignItems: 'center', marginVertical: rivuzeSpacing.small },
  status: { flex: 1, gap: rivuzeSpacing.base },
  away: { opacity: disabledOpacity },
  fact: { flexDirection: 'row', gap: rivuzeSpacing.base },
  secondary: { color: rivuzeColorsV2.secondaryText },
  value: { flex: 1, textAlign: 'right' },
});
