/*
 * Draws an icon as a square button of `minTouchSize` that dims while it is held. `label` becomes
 * its accessible name, since an icon has no text. `style` comes after the base style, so a caller
 * can change size or position.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { Icon } from '#ui/icons';
import { disabledOpacity, minTouchSize } from '#ui/tokens';

interface ControlButtonProps {
  icon: Icon;
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ControlButton({ icon: ButtonIcon, label, onPress, style }: ControlButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    >
      <ButtonIcon />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
  pressed: { opacity: disabledOpacity },
});
