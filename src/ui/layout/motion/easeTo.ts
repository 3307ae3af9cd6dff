import { Animated, Easing, type EasingFunction } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';
import { rivuzeDurations } from '#ui/tokens';

export const easeOut = Easing.out(Easing.ease);

/** The kit's usual animation of an opacity or a transform, which the phone runs by itself. */
export function easeTo(
  value: Animated.Value,
  toValue: number,
  duration: number = rivuzeDurations.fade,
  easing: EasingFunction = easeOut,
): Animated.CompositeAnimation {
  return Animated.timing(value, {
    toValue,
    duration,
    easing,
    useNativeDriver: hasNativeAnimationDriver,
  });
}
