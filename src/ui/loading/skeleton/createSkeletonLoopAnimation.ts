import { Animated, Easing } from 'react-native';

import { easeTo } from '#ui/layout';

const DELAY_MS = 800;
const HALF_PULSE_MS = 1000;
const FAINT = 0.3;

/** The animation of the bars' opacity. It begins at 1 with `showImmediately`, or else at 0. */
export function createSkeletonLoopAnimation(
  opacity: Animated.Value,
  showImmediately = false,
): Animated.CompositeAnimation {
  const halves = (showImmediately ? [FAINT, 1] : [1, FAINT]).map((toValue) =>
    easeTo(opacity, toValue, HALF_PULSE_MS, Easing.inOut(Easing.ease)),
  );
  // A reset would make the bars disappear briefly at the beginning of every round.
  const pulse = Animated.loop(Animated.sequence(halves), {
    iterations: -1,
    resetBeforeIteration: false,
  });

  return showImmediately ? pulse : Animated.sequence([Animated.delay(DELAY_MS), pulse]);
}
