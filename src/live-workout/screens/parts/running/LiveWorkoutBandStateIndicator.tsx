import { StyleSheet, View } from 'react-native';

import { mapDeviceType } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { createTestIDProp } from '#ui/base';
import { DeviceStatusIcon, getBatteryPercentage } from '#ui/devices';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getDeviceLocalization } from '../deviceLocalization';

const { getString } = liveWorkoutLocalization;

function describe(isDisconnected: boolean, level: number | undefined): string {
  if (isDisconnected) {
    return getDeviceLocalization().getString(
      'live_workout_band_disconnected_state_accessibility_text',
    );
  }
  return level === undefined
    ? getString('live_workout_band_battery_unknown_state_accessibility_text')
    : getString('live_workout_band_connected_state_accessibility_text', { level });
}

/**
 * The band's icon. It's struck through while the band is out of reach, and otherwise shows the
 * battery's level.
 */
export function LiveWorkoutBandStateIndicator({ testID }: { testID?: string }) {
  const band = useStoreSelector(({ common }) => common?.accessory.deviceInformation);
  const isDisconnected = useStoreSelector(
    ({ common }) => common?.accessory.accessoryStatus === 'Disconnected',
  );
  const level = getBatteryPercentage(band);

  return (
    <View
      {...createTestIDProp(testID)}
      accessible
      role="img"
      accessibilityLabel={describe(isDisconnected, level)}
      style={styles.row}
    >
      {!isDisconnected && (
        <RivuzeNumberLockup
          size="small"
          linesOfText={1}
          valueTextStyle={styles.text}
          unitTextStyle={styles.text}
          {...createNumberLockupFormatPropsPercentage(level)}
        />
      )}
      <DeviceStatusIcon
        color="white"
        height={rivuzeSpacing.large}
        deviceType={mapDeviceType(band?.deviceType)}
        deviceIsConnected={!isDisconnected}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
  text: { color: rivuzeColorsV2.coreWhite },
});
