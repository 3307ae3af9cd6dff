import type { PressableStateCallbackType, StyleProp, ViewStyle } from 'react-native';

import { PRESSED_OPACITY } from '#ui/base';

export const getPressedStyle =
  (style: StyleProp<ViewStyle>) =>
  ({ pressed }: PressableStateCallbackType): StyleProp<ViewStyle> => [
    style,
    pressed && { opacity: PRESSED_OPACITY },
  ];
