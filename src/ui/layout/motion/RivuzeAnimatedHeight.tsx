import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  type EasingFunction,
  type StyleProp,
  StyleSheet,
  useAnimatedValue,
  View,
  type ViewStyle,
} from 'react-native';

import { useReducedMotion } from '#ui/base';

import { easeOut } from './easeTo';

interface RivuzeAnimatedHeightProps {
  animationDuration?: number;
  easing?: EasingFunction;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** Animates its height when its child's changes. */
export function RivuzeAnimatedHeight({
  animationDuration = 1000,
  easing = easeOut,
  style,
  testID = 'animated-height',
  children,
}: RivuzeAnimatedHeightProps) {
  const [measured, setMeasured] = useState(0);
  const height = useAnimatedValue(0);
  const duration = useReducedMotion() ? 0 : animationDuration;

  const follow = useEffectEvent(() => {
    if (measured === 0) height.setValue(0);
    // The phone can't animate a height by itself, because that is part of the layout.
    else
      Animated.timing(height, {
        toValue: measured,
        duration,
        easing,
        useNativeDriver: false,
      }).start();
  });
  useEffect(() => follow(), [measured, duration]);

  return (
    <Animated.View testID={testID} style={[styles.clip, { height }]}>
      <View
        style={styles.unbounded}
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.height)}
      >
        <View style={style}>{children}</View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  unbounded: { position: 'absolute', top: 0, left: 0, right: 0 },
});
