import { useEffect, useState } from 'react';
import {
  Animated,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  useAnimatedValue,
  View,
  type ViewStyle,
} from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { createSkeletonLoopAnimation } from './createSkeletonLoopAnimation';

export const SKELETON_LOADING_TEST_ID = 'skeleton-loading-id';

export interface SkeletonBarsProps {
  /** The number of bars. */
  lines?: number;
  lineSpacing?: number;
  /** The width of each bar. */
  width?: DimensionValue;
  /** The height of each bar. */
  height?: DimensionValue;
  /** Whether to show the bars immediately. By default, loads of less than 800 ms show none. */
  showImmediately?: boolean;
}

export function RivuzeSkeletonLoadingContainer({
  containerStyle,
  lines,
  lineSpacing = rivuzeSpacing.small,
  width,
  height,
  showImmediately = false,
}: SkeletonBarsProps & { containerStyle?: StyleProp<ViewStyle> }) {
  const [beganAtOnce] = useState(showImmediately);
  const opacity = useAnimatedValue(beganAtOnce ? 1 : 0);

  useEffect(() => {
    const pulse = createSkeletonLoopAnimation(opacity, beganAtOnce);
    pulse.start();
    return () => pulse.stop();
  }, [opacity, beganAtOnce]);

  return (
    <View accessible role="progressbar" aria-label={getString('loading')} style={containerStyle}>
      {Array.from({ length: Math.max(1, lines || 1) }, (_, index) => (
        <Animated.View
          key={index}
          testID={SKELETON_LOADING_TEST_ID}
          style={[styles.bar, { width, height, opacity, marginTop: index > 0 ? lineSpacing : 0 }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.core300,
    overflow: 'hidden',
  },
});
