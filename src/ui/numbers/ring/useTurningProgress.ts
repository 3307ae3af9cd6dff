import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '#ui/base';

import type { ScoreAnimationConfig } from './ringAnimations';

export interface Turn {
  /** Where the strip is going, in per cent. */
  progress: number;
  /** Another score is another turn, even where the strip stays. */
  score: number;
  animation: ScoreAnimationConfig;
  onComplete: () => void;
}

/** Where the strip is just now. It starts at 0, and goes on from where it stands. */
export function useTurningProgress({ progress, score, animation, onComplete }: Turn): number {
  const [value] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);
  const isStill = useReducedMotion();

  // Callers make the animation anew in each draw: that mustn't begin the turn again.
  const readAnimation = useEffectEvent(() => animation);
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    const listener = value.addListener((step) => setShown(step.value));
    const turning = Animated.timing(value, {
      ...readAnimation(),
      ...(isStill && { duration: 0 }),
      toValue: progress,
      useNativeDriver: false,
    });
    turning.start(({ finished }) => finished && complete());

    return () => {
      turning.stop();
      value.removeListener(listener);
    };
  }, [value, progress, score, isStill]);

  return shown;
}
