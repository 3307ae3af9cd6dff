import type { PressableStateCallbackType, StyleProp, ViewStyle } from 'react-native';

/**
 * For a card that can be pressed as a whole and holds another button. As one button it would hide
 * that from the screen reader, so its title is the button, whose press reaches the card.
 */
export const asSurface = { accessible: false, focusable: false, tabIndex: -1 } as const;

const PRESSED_OPACITY = 0.8;

export const getPressedStyle =
  (style: StyleProp<ViewStyle>) =>
  ({ pressed }: PressableStateCallbackType): StyleProp<ViewStyle> => [
    style,
    pressed && { opacity: PRESSED_OPACITY },
  ];
