import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { isBandDeviceType, OrvelSolvyDeviceType } from '#connectivity/devices';
import { useLastSyncTimeString } from '#connectivity/sync';
import { useIsSmallWindowWidth } from '#ui/base';
import { RivuzeHeaderSubHeaderText } from '#ui/headers';
import { rivuzeColorsV2, rivuzeFontsV2, selectForMireoLite } from '#ui/tokens';

import { DeviceExperienceGate } from './DeviceExperienceGate';
import { NextAlarmText } from './devices/NextAlarmText';
import { getPreferredDevice, type DeviceList } from './devices/useDevices';

function LastSyncText({ style }: { style: StyleProp<TextStyle> }) {
  return (
    <RivuzeHeaderSubHeaderText title={useLastSyncTimeString()} numberOfLines={1} style={style} />
  );
}

function HeaderSubtitle({ devices }: { devices: DeviceList }) {
  const device = getPreferredDevice(devices);
  const style = [styles.text, useIsSmallWindowWidth() && styles.narrow];

  if (device?.namespace === OrvelSolvyDeviceType) {
    return <NextAlarmText deviceIdentifier={device} useUpperCase textStyleOverride={style} />;
  }
  return device && isBandDeviceType(device.namespace) ? <LastSyncText style={style} /> : null;
}

/** When the band last synced or, without a band, when the bedside device rings next. */
export function FeatureAwareHeaderSubtitle({ devices }: { devices: DeviceList }) {
  return (
    <DeviceExperienceGate name="HeaderSubtitle">
      <HeaderSubtitle devices={devices} />
    </DeviceExperienceGate>
  );
}

const styles = StyleSheet.create({
  text: {
    ...rivuzeFontsV2.tiny,
    color: rivuzeColorsV2.secondaryText,
    // Only capitals need this spacing, and the lite look has none.
    letterSpacing: selectForMireoLite(0, 1.2),
    textAlign: 'left',
  },
  narrow: { letterSpacing: selectForMireoLite(0, 0.4) },
});
