import { useEffect, useMemo, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { type SpinningViewProps, TURN_MS } from './SpinningViewProps';

/** A view that rotates while it's shown, however busy the application is. */
export function SpinningView({ style, ...rest }: SpinningViewProps) {
  const [turn] = useState(() => new Animated.Value(0));
  const turning = useMemo(() => {
    const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
    return { transform: [{ rotate }] };
  }, [turn]);

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn]);

  return <Animated.View {...rest} style={[style, turning]} />;
}
