import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { minTouchSize } from '#ui/tokens';

/** The `hitSlop` that makes a control of this size large enough for a finger. */
export const slopAround = (size: number) => Math.max(0, (minTouchSize - size) / 2);

/** The `hitSlop` for a control with others beside it, which only extends upwards and downwards. */
export function slopAboveAndBelow(height: number) {
  return { top: slopAround(height), bottom: slopAround(height) };
}

/**
 * Whether the style has a fixed height. Controls have a minimum height and grow with their text,
 * which would override a smaller fixed one.
 */
export function hasFixedHeight(style: StyleProp<ViewStyle>): boolean {
  return StyleSheet.flatten(style)?.height !== undefined;
}
