import { StyleSheet, View } from 'react-native';

import { ScaleToFillVerticallyParent } from '../scaling/scaleToFill';
import { BatteryStatusIconView, showsLevel } from './BatteryStatusIconView';
import type { DeviceIconProps } from './DeviceIconProps';
import { DevicePictureLayers } from './DevicePictureLayers';

const DEVICE_ICON_RATIO = 47 / 57;

/**
 * A device's picture with its parent's height. The battery's badge extends to the left and needs 25
 * points there.
 */
export function DeviceStatusIconView({ battery, ...picture }: DeviceIconProps) {
  return (
    <ScaleToFillVerticallyParent aspectRatio={DEVICE_ICON_RATIO}>
      {battery && (
        <View style={styles.anchor}>
          <View style={showsLevel(battery) ? styles.level : styles.arrows}>
            <BatteryStatusIconView {...battery} />
          </View>
        </View>
      )}
      <DevicePictureLayers {...picture} />
    </ScaleToFillVerticallyParent>
  );
}

const styles = StyleSheet.create({
  anchor: { position: 'absolute', left: 12, bottom: -6 },
  level: { position: 'absolute', left: -37, bottom: 5 },
  arrows: { position: 'absolute', right: 0, bottom: 0 },
});
