/*
 * Animates a row of dots, each with its own opacity and height, in endless loops that start
 * slightly apart. An effect starts the loops when the page gains focus and stops them when it
 * loses focus or unmounts. To assistive technology, the row is a single progress bar.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const DOT_SIZE = 10;
/**
 * Negative, as translateY grows downwards.
 */
const RISE = -10;
const RISE_MS = 300;
const STAY_MS = 350;
const FAINT = 0.5;
const APART_MS = 50;

interface Dot {
  opacity: Animated.Value;
  height: Animated.Value;
}

/**
 * Opacity starts at 0, so a dot can't be seen until its first hop begins. From then on it only
 * fades down to 0.5.
 */
const createDot = (): Dot => ({ opacity: new Animated.Value(0), height: new Animated.Value(0) });

/**
 * One hop takes 950 ms: 300 up, 350 at the top and 300 down. The opacity jumps to 1 at once, as
 * its duration is 0, and fades during the way down.
 */
function hop({ opacity, height }: Dot, rise: number) {
  return Animated.sequence([
    Animated.parallel([
      easeTo(opacity, 1, 0),
      easeTo(height, rise, RISE_MS, Easing.out(Easing.quad)),
    ]),
    Animated.delay(STAY_MS),
    Animated.parallel([
      easeTo(height, 0, RISE_MS, Easing.in(Easing.quad)),
      easeTo(opacity, FAINT, RISE_MS, Easing.in(Easing.quad)),
    ]),
  ]);
}

/** Three dots that hop while the page is in front. */
export function LiveHeartRateLoadingDots({ style }: { style?: StyleProp<ViewStyle> }) {
  // Kept in state so that every render uses the same animated values. New ones would cut the drawn
  // dots off from the running loops.
  const [dots] = useState(() => [createDot(), createDot(), createDot()]);
  const isShown = useIsPageFocused();
  const isStill = useReducedMotion();

  useEffect(() => {
    if (!isShown) return undefined;
    // The delay is outside the loop and so runs once per dot. The dots start at 0, 50 and 100 ms
    // and keep that distance, as all hops last equally long. With reduced motion, the rise is 0
    // and only the opacity changes.
    const motions = dots.map((dot, index) =>
      Animated.sequence([
        Animated.delay(index * APART_MS),
        Animated.loop(hop(dot, isStill ? 0 : RISE), {
          iterations: -1,
          resetBeforeIteration: false,
        }),
      ]),
    );
    motions.forEach((motion) => motion.start());
    return () => motions.forEach((motion) => motion.stop());
  }, [dots, isShown, isStill]);

  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={liveWorkoutLocalization.getString(
        'live_heart_rate_loading_accessibility_label',
      )}
      style={[styles.row, style]}
    >
      {dots.map(({ opacity, height }, index) => (
        <Animated.View
          key={index}
          style={[styles.dot, { opacity, transform: [{ translateY: height }] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', aspectRatio: 3 },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginHorizontal: rivuzeSpacing.small,
    marginVertical: rivuzeSpacing.base,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
