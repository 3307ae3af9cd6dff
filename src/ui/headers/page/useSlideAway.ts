import { useMemo } from 'react';
import type { Animated } from 'react-native';

/**
 * A style that moves something of this height out over the top edge while the page scrolls. It
 * never moves below its first place. Pages use padding to make room for their header, and no
 * content inset, so the first offset is 0 on every phone.
 */
export function useSlideAway(scrollOffset: Animated.Value | undefined, height: number) {
  return useMemo(() => {
    const translateY = scrollOffset?.interpolate({
      inputRange: [0, height],
      outputRange: [0, -height],
      extrapolate: 'clamp',
    });
    return translateY && { transform: [{ translateY }] };
  }, [scrollOffset, height]);
}
