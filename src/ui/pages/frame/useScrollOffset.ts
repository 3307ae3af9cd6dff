import { useMemo } from 'react';
import { Animated, type ScrollViewProps, useAnimatedValue } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';

/** Tracks the offset of an animated scroll view without redraws. `listener` gets the events too. */
export function useScrollOffset(listener: ScrollViewProps['onScroll']) {
  const scrollOffset = useAnimatedValue(0);
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollOffset } } }], {
        useNativeDriver: hasNativeAnimationDriver,
        listener,
      }),
    [scrollOffset, listener],
  );

  return { scrollOffset, onScroll };
}
