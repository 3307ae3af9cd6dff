/*
 * Draws a row of three dots whose opacity rises and falls in a staggered, endless loop. The
 * animated values are made once per mounted spinner and shared by the loop and the drawn dots. The
 * loop starts after mounting and is stopped on unmounting.
 */
import { useEffect, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { easeTo } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface LoadingDotSpinnerProps extends Omit<ViewProps, 'style'> {
  color?: ColorValue;
  dotSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Times in milliseconds: the rise of a dot, its fall, and the delay between the starts of
 * neighbouring dots.
 */
const COMING_MS = 500;
const GOING_MS = 375;
const APART_MS = 250;

function createDots() {
  return [new Animated.Value(0), new Animated.Value(0), new Animated.Value(0)];
}

/**
 * One round of the loop. The dots run from 0 to 875, 250 to 1125 and 500 to 1375 ms, so a round
 * lasts 1375 ms. Each dot ends at 0, where the next round begins, so nothing jumps.
 */
function pulseInTurn(dots: readonly Animated.Value[]) {
  return Animated.parallel(
    dots.map((dot, index) =>
      Animated.sequence([
        Animated.delay(index * APART_MS),
        easeTo(dot, 1, COMING_MS, Easing.linear),
        easeTo(dot, 0, GOING_MS, Easing.linear),
      ]),
    ),
  );
}

/** Three dots that pulse one after the other. */
export function LoadingDotSpinner({
  color = rivuzeColorsV2.coreWhite,
  dotSize = 8,
  containerStyle,
  ...rest
}: LoadingDotSpinnerProps) {
  // The state keeps the same values across redraws. New ones would restart the loop each time, as
  // the effect depends on them.
  const [dots] = useState(createDots);

  useEffect(() => {
    const pulse = Animated.loop(pulseInTurn(dots));
    pulse.start();
    return () => pulse.stop();
  }, [dots]);

  const dot = { width: dotSize, height: dotSize, borderRadius: dotSize / 2 };
  return (
    <View {...rest} style={[styles.row, containerStyle]}>
      {dots.map((opacity, index) => (
        <Animated.View key={index} style={[styles.dot, dot, { backgroundColor: color, opacity }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginTop: rivuzeSpacing.large,
    marginBottom: rivuzeSpacing.medium,
  },
  dot: { marginHorizontal: rivuzeSpacing.tiny },
});
