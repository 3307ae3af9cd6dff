import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { minTouchSize } from '#ui/tokens';

interface PressableFigureProps {
  onPress: (() => void) | undefined;
  style: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  children: ReactNode;
}

/** A figure that is a button if it has an action. Otherwise, a press goes to the card below it. */
export function PressableFigure({ onPress, style, ...props }: PressableFigureProps) {
  if (!onPress) return <View {...props} style={style} />;

  return (
    <Pressable
      {...props}
      role="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.target, style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  target: { minWidth: minTouchSize, minHeight: minTouchSize },
  pressed: { opacity: 0.6 },
});
