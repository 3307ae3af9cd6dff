import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import { Animated, type EasingFunction, useAnimatedValue } from 'react-native';

import { easeTo } from './easeTo';

interface RivuzeAnimatedOpacityProps {
  initialOpacity?: number;
  finalOpacity?: number;
  animationDuration?: number;
  easing?: EasingFunction;
  children?: ReactNode;
}

/**
 * Fades its children in, and again whenever the elements change. Memoize those that stay the same.
 */
export function RivuzeAnimatedOpacity({
  initialOpacity = 0,
  finalOpacity = 1,
  animationDuration = 1000,
  easing,
  children,
}: RivuzeAnimatedOpacityProps) {
  const opacity = useAnimatedValue(initialOpacity);

  const startFade = useEffectEvent(() => {
    opacity.setValue(initialOpacity);
    const fade = easeTo(opacity, finalOpacity, animationDuration, easing);
    fade.start();
    return () => fade.stop();
  });
  useLayoutEffect(() => startFade(), [children, animationDuration]);

  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
