import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { minTouchSize } from '#ui/tokens';

/** The `hitSlop` that makes a control of this size large enough for a finger. */
export const slopAround = (size: number) => Math.max(0, (minTouchSize - size) / 2);

/** The same for one with neighbours at its sides. */
export function slopAboveAndBelow(height: number) {
  return { top: slopAround(height), bottom: slopAround(height) };
}

/** A control grows with its text from a least height, which would overrule a lower fixed one. */
export function hasFixedHeight(style: StyleProp<ViewStyle>): boolean {
  return StyleSheet.flatten(style)?.height !== undefined;
}
