import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { Pressable, StyleSheet } from 'react-native';

import { extendsBaseProps, type RivuzeBaseProps } from '#ui/base';
import { wrapSvgWithColor } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

const ConfigurePinnedMetricsIcon = wrapSvgWithColor(
  SlidersHorizontal,
  rivuzeColorsV2.lightBaseLink,
);

const ICON_SIZE = 20;
export const CONFIG_BUTTON_HEIGHT = rivuzeSpacing.xl;

export function PinnedMetricCardConfigButton({
  onPress,
  ...props
}: RivuzeBaseProps & { onPress: () => void }) {
  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: getString('pinned_metric_config_button_accessibility_label'),
        ...props,
      })}
      hitSlop={(minTouchSize - CONFIG_BUTTON_HEIGHT) / 2}
      onPress={onPress}
      style={({ pressed }) => [styles.button, props.containerStyle, pressed && styles.pressed]}
    >
      <ConfigurePinnedMetricsIcon width={ICON_SIZE} height={ICON_SIZE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: minTouchSize,
    height: CONFIG_BUTTON_HEIGHT,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
});
