import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ColorValue } from 'react-native';

import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';

const MOVE_MS = 300;
const STAY_MS = 350;
const APART_MS = 50;

const createDots = () =>
  [0, 1, 2].map(() => ({ opacity: new Animated.Value(0), offset: new Animated.Value(0) }));

type Dot = ReturnType<typeof createDots>[number];

const bob = ({ opacity, offset }: Dot, rise: number, minimumOpacity: number) =>
  Animated.sequence([
    Animated.parallel([
      easeTo(opacity, 1, 0),
      easeTo(offset, -rise, MOVE_MS, Easing.out(Easing.quad)),
    ]),
    Animated.delay(STAY_MS),
    Animated.parallel([
      easeTo(offset, 0, MOVE_MS, Easing.in(Easing.quad)),
      easeTo(opacity, minimumOpacity, MOVE_MS, Easing.in(Easing.quad)),
    ]),
  ]);

interface ThreeBobbingDotsProps {
  animate: boolean;
  dotColor: ColorValue;
  dotRadius: number;
  /** How far the dots rise. */
  verticalDistance: number;
  horizontalDistanceBetweenDots: number;
  /** The opacity of a dot that rests. */
  minimumOpacity: number;
}

/**
 * Three dots that rise one after the other, and start again when the last one is down. Nothing
 * shows before they start.
 */
export function ThreeBobbingDots(props: ThreeBobbingDotsProps) {
  const { animate, dotColor, dotRadius, verticalDistance, minimumOpacity } = props;
  const [dots] = useState(createDots);
  const rise = useReducedMotion() ? 0 : verticalDistance;

  useEffect(() => {
    if (!animate) return undefined;
    const inTurn = dots.map((dot, index) =>
      Animated.sequence([Animated.delay(index * APART_MS), bob(dot, rise, minimumOpacity)]),
    );
    // A reset would make the dots blink out at the beginning of every round.
    const loop = Animated.loop(Animated.parallel(inTurn), {
      iterations: -1,
      resetBeforeIteration: false,
    });
    loop.start();
    return () => loop.stop();
  }, [animate, dots, rise, minimumOpacity]);

  const dotStyle = {
    width: 2 * dotRadius,
    height: 2 * dotRadius,
    borderRadius: dotRadius,
    backgroundColor: dotColor,
  };
  return (
    <View style={[styles.row, { gap: props.horizontalDistanceBetweenDots }]}>
      {dots.map(({ opacity, offset }, index) => (
        <Animated.View
          key={index}
          testID="bobbing-dot"
          style={[dotStyle, { opacity, transform: [{ translateY: offset }] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
