import { Animated } from 'react-native';
import inTime from 'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js';
import { onTestFinished } from 'vitest';

/**
 * In tests an animation jumps to its end, and a loop never runs. After this they follow the clock,
 * until the test ends.
 */
export function letAnimationsTakeTime(): void {
  const atOnce = { ...Animated };
  const { timing, spring, delay, sequence, parallel, loop } = inTime;

  Object.assign(Animated, { timing, spring, delay, sequence, parallel, loop });
  onTestFinished(() => void Object.assign(Animated, atOnce));
}
