import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import type { Picture } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

const PICTURE_SIZE = 60;

interface RoundButtonProps {
  /** The button's picture, which includes its white disc. */
  picture: Picture;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
  /** The style, with the color of the ring around the picture and the distance from the bottom. */
  style: StyleProp<ViewStyle>;
}

/** A round button at the right edge of its container. */
export function RoundButton({ picture: Face, onPress, style, ...spoken }: RoundButtonProps) {
  return (
    <Pressable
      {...extendsBaseProps(spoken)}
      role="button"
      onPress={() => onPress()}
      style={[styles.button, style]}
    >
      {({ pressed }) => (
        <Face width={PICTURE_SIZE} height={PICTURE_SIZE} style={pressed && styles.pressed} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: rivuzeSpacing.base,
    padding: rivuzeSpacing.small,
    borderRadius: PICTURE_SIZE + rivuzeSpacing.small,
  },
  pressed: { opacity: 0.8 },
});
