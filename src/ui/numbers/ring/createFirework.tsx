/*
 * Builds a circle of short lines and returns a component that fades and grows them in when it
 * mounts. Each call makes a new component type, so call it outside rendering: a type made anew in
 * each render would be remounted, and the burst would start again.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Line } from 'react-native-svg';

import { range } from '#platform/utilities';
import { useReducedMotion } from '#ui/base';
import { importSvg } from '#ui/icons';
import { easeTo } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

/** Creates sparks that fly out around a ring, and stay there. */
export function createFirework(count: number, sparkColors: readonly string[]) {
  const Sparks = importSvg({
    width: 100,
    height: 100,
    // Each line starts at the top of a 100 by 100 box and is turned about its center: with a count
    // of 12, index 3 lands at 90 degrees. Even indexes are 6 long, odd ones 2.
    draw: () =>
      range(0, count).map((index) => (
        <Line
          key={index}
          {...{ x1: 50, x2: 50, y1: index % 2 ? 6 : 2, y2: 8 }}
          transform={`rotate(${(360 * index) / count} 50 50)`}
          stroke={sparkColors[index % sparkColors.length]}
          strokeWidth={2.4}
          strokeLinecap="round"
        />
      )),
  });

  return function Firework() {
    const [opacity] = useState(() => new Animated.Value(0));
    // With reduced motion both ends are 1, so the sparks only fade.
    const scale = opacity.interpolate({
      inputRange: [0, 1],
      outputRange: [useReducedMotion() ? 1 : 0.7, 1],
    });
    useEffect(() => {
      const burst = easeTo(opacity, 1);
      burst.start();
      return () => burst.stop();
    }, [opacity]);

    return (
      <Animated.View testID="fireworks" style={[styles.sky, { opacity, transform: [{ scale }] }]}>
        <Sparks width="100%" height="100%" />
      </Animated.View>
    );
  };
}

const styles = StyleSheet.create({ sky: { position: 'absolute', inset: -rivuzeSpacing.base } });
