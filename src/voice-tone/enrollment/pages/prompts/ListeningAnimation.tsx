import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';
import { useReducedMotion } from '#ui/base';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** Each bar's height, as a fraction of the whole, and when it is at its smallest. */
const BARS = [
  { height: 0.4, low: 0.1 },
  { height: 0.7, low: 0.4 },
  { height: 1, low: 0.7 },
  { height: 0.6, low: 0.2 },
  { height: 0.8, low: 0.5 },
];

const ROUND_MS = 1200;

/** Bars that move like a voice while the page listens. */
export function ListeningAnimation({ width, height }: { width: number; height: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();

  useEffect(() => {
    if (isStill) return undefined;
    const loop = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND_MS,
        easing: Easing.linear,
        useNativeDriver: hasNativeAnimationDriver,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [progress, isStill]);

  return (
    <View testID="enrollment-listening" style={[styles.voice, { width, height }]}>
      {BARS.map((bar) => {
        const scaleY = progress.interpolate({
          inputRange: [0, bar.low, 1],
          outputRange: [1, 0.4, 1],
        });
        return (
          <Animated.View
            key={bar.height}
            style={[styles.bar, { height: bar.height * height, transform: [{ scaleY }] }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  voice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  bar: {
    width: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.brand600,
  },
});
