import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useStoreSelector } from '#core/store';
import { getBatteryPercentage, ScaleSvgToFillHorizontally } from '#ui/devices';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import { BATTERY_CHARGE_ASPECT_RATIO, BatteryCharge } from './BatteryCharge';

const USUAL_WIDTH = 140;

/** The band's battery level, with a picture whose width comes from `style`. */
export function AccessoryBatteryDisplay({ style }: { style?: StyleProp<ViewStyle> }) {
  const level = useStoreSelector(({ common }) =>
    getBatteryPercentage(common?.accessory.deviceInformation),
  );
  const percentage = level !== undefined && level > 0 ? Math.min(level, 100) : undefined;

  return (
    <View style={[styles.column, style]}>
      <ScaleSvgToFillHorizontally
        source={BatteryCharge}
        aspectRatio={BATTERY_CHARGE_ASPECT_RATIO}
      />
      <RivuzeNumberLockup size="huge" {...createNumberLockupFormatPropsPercentage(percentage)} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    alignSelf: 'center',
    gap: rivuzeSpacing.medium,
    width: USUAL_WIDTH,
  },
});
