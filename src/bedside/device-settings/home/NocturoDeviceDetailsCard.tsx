import { StyleSheet, View } from 'react-native';

import type { DeviceIdentifier } from '#connectivity/devices';
import { DeviceCardWidget } from '#settings/devices';
import { DeviceErrorBanners } from '#settings/framework';
import { rivuzeSpacing } from '#ui/tokens';

/** A card with the device's status and its errors. */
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
