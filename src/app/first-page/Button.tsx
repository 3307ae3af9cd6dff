/*
 * Draws the page's button in one of two looks, primary unless asked otherwise. The look supplies
 * the colours for resting, pressed and title, while the shape is shared.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { colors, spacing, textStyles } from './look';

interface ButtonProps {
  title: string;
  onPress: () => void;
  secondary?: boolean;
}

export function Button({ title, onPress, secondary = false }: ButtonProps) {
  const look = secondary ? secondaryLook : primaryLook;
  return (
    <Pressable
      role="button"
      aria-label={title}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed ? look.pressed : look.resting]}
    >
      <Text style={[textStyles.button, look.title]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: spacing.touch,
    borderRadius: spacing.small,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/**
 * Has to define the same three names as secondaryLook, because the button reads them from
 * whichever of the two it has picked.
 */
const primaryLook = StyleSheet.create({
  resting: { backgroundColor: colors.action },
  pressed: { backgroundColor: colors.pressed },
  title: { color: colors.white },
});

const secondaryLook = StyleSheet.create({
  resting: { backgroundColor: colors.white },
  pressed: { backgroundColor: colors.resting },
  title: { color: colors.action },
});
