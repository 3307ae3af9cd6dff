import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '#ui/base';

import type { ScoreAnimationConfig } from './ringAnimations';

export interface Turn {
  /** The strip's target in percent. */
  progress: number;
  /** The score. Another one restarts the animation, even if the strip's target stays the same. */
  score: number;
  animation: ScoreAnimationConfig;
  onComplete: () => void;
}

/** The strip's present position. It starts at 0, and continues from where it is. */
export function useTurningProgress({ progress, score, animation, onComplete }: Turn): number {
  const [value] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);
  const isStill = useReducedMotion();

  // Callers create the animation anew in each draw, which mustn't restart it.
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
