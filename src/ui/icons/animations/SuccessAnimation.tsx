import { useEffect, useMemo, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

import { hasNativeAnimationDriver } from '#native/animation';
import { useReducedMotion } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import { describeToReader } from '../making/describeToReader';
import { type AnimationProps, squareOf } from './AnimationProps';

const DURATION_MS = 700;
const CANVAS = { width: '100%', height: '100%', viewBox: '0 0 150 150' };

/**
 * The style of a layer that appears during a part of the animation: it fades in, grows beyond its
 * size and shrinks back.
 */
function appearing(progress: Animated.Value, from: number, to: number, isStill: boolean) {
  const inputRange = [from, from + (to - from) * 0.6, to];
  const along = (outputRange: number[]) =>
    progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return {
    opacity: along([0, 1, 1]),
    transform: [{ scale: along(isStill ? [1, 1, 1] : [0.5, 1.06, 1]) }],
  };
}

/** A disc with a check mark, which is animated once. */
export function SuccessAnimation({
  width,
  height,
  color = rivuzeColorsV2.brand600,
  style,
  testID,
  accessibilityLabel,
}: AnimationProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();
  const [disc, mark] = useMemo(
    () => [appearing(progress, 0, 0.6, isStill), appearing(progress, 0.35, 1, isStill)],
    [progress, isStill],
  );

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION_MS,
      easing: Easing.out(Easing.quad),
      useNativeDriver: hasNativeAnimationDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [progress]);

  return (
    <View
      style={[squareOf(width, height, 150), style]}
      testID={testID}
      {...describeToReader(accessibilityLabel)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, disc]}>
        <Svg {...CANVAS}>
          <Circle cx={75} cy={75} r={70} fill={rivuzeColorsV2.brand100} />
          <Circle cx={75} cy={75} r={48} fill={color} />
        </Svg>
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, mark]}>
        <Svg {...CANVAS} fill="none" strokeLinecap="round" strokeLinejoin="round">
          <Path d="m54 76 15 15 28-30" stroke={rivuzeColorsV2.coreWhite} strokeWidth={8} />
        </Svg>
      </Animated.View>
    </View>
  );
}
