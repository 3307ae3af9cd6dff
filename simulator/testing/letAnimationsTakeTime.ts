import { Animated } from 'react-native';
import inTime from 'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js';
import { onTestFinished } from 'vitest';

/**
 * Lets animations follow the clock until the test ends. By default, tests let them jump to their
 * end, and never run a loop.
 */
export function letAnimationsTakeTime(): void {
  const atOnce = { ...Animated };
  const { timing, spring, delay, sequence, parallel, loop } = inTime;

  Object.assign(Animated, { timing, spring, delay, sequence, parallel, loop });
  onTestFinished(() => void Object.assign(Animated, atOnce));
}
