/*
 * A counter of touches drives the timer. `wake` raises it, which reruns the first effect: the
 * cleanup cancels the old timer and ends the rest, then three new seconds begin. The end of
 * `mayRest` runs the same cleanup, so paused controls stay visible.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { easeTo } from '#ui/layout';

const REST_AFTER_MS = 3000;

/** Fades the controls out while a clip plays and nobody has touched them for a while. */
export function useRestingControls(mayRest: boolean) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [touches, setTouches] = useState(0);
  const [isResting, setIsResting] = useState(false);

  useEffect(() => {
    if (!mayRest) return undefined;
    const timer = setTimeout(() => setIsResting(true), REST_AFTER_MS);
    return () => {
      clearTimeout(timer);
      setIsResting(false);
    };
  }, [mayRest, touches]);

  // Stops a fade that is still running before the opposite one starts on the same value.
  useEffect(() => {
    const fade = easeTo(opacity, isResting ? 0 : 1);
    fade.start();
    return () => fade.stop();
  }, [opacity, isResting]);

  return { opacity, isResting, wake: () => setTouches((count) => count + 1) };
}
