import { StyleSheet, View } from 'react-native';

import type { DeviceIdentifier } from '#connectivity/devices';
import { DeviceCardWidget } from '#settings/devices';
import { DeviceErrorBanners } from '#settings/framework';
import { rivuzeSpacing } from '#ui/tokens';

/** How the device is doing, and what is wrong with it. */
export function NocturoDeviceDetailsCard({ namespace, identifier }: DeviceIdentifier) {
  const deviceId = { namespace, identifier };
  return (
    <View style={styles.card}>
      <DeviceCardWidget.Component
        deviceId={deviceId}
        cardType="DeviceDetails"
        isSeparatorEnabled={false}
      />
      <DeviceErrorBanners pageId="NocturoDeviceDetails" slotName="ErrorBanners" device={deviceId} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: rivuzeSpacing.base, margin: rivuzeSpacing.outsideGutter },
});
