import { useMemo } from 'react';
import type { Animated } from 'react-native';

/**
 * The style that lets something of this height leave over the top edge, a point for each point
 * scrolled. It never comes below its resting place. Pages make room for their header with padding,
 * never with a content inset, so at rest the offset is 0 on every phone.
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
