import { StyleSheet, View } from 'react-native';

import type { DeviceIdentifier } from '#connectivity/devices';
import { DeviceErrorBanners, SettingsMenu, SettingsSlot } from '#settings/framework';
import { rivuzeSpacing } from '#ui/tokens';

const PAGE_ID = 'NocturoDeviceDetails';

/** How the device is doing, and what is wrong with it. */
export function NocturoDeviceDetailsCard({ device }: { device: DeviceIdentifier }) {
  return (
    <View style={styles.card}>
      <SettingsMenu pageId={PAGE_ID}>
        <SettingsSlot slotName="DeviceCard" />
      </SettingsMenu>
      <DeviceErrorBanners pageId={PAGE_ID} slotName="ErrorBanners" device={device} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: rivuzeSpacing.base, margin: rivuzeSpacing.outsideGutter },
});
