/*
 * Shows a pulsing circle while something loads, and the children afterwards. The container and its
 * style stay the same in both states.
 */
import { type ReactNode, useEffect } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  useAnimatedValue,
  View,
  type ViewStyle,
} from 'react-native';

import { createSkeletonLoopAnimation, SKELETON_LOADING_TEST_ID } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

interface RivuzeSkeletonLoadingCircleProps {
  /** The diameter. */
  width: number;
  loading: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * A component of its own, so that the animation exists just during loading: it starts on mount,
 * and the cleanup stops it once the children take over. The radius is half the width, so 80 gives
 * 40 and a full circle.
 */
function PulsingCircle({ width }: { width: number }) {
  const opacity = useAnimatedValue(0);

  useEffect(() => {
    const pulse = createSkeletonLoopAnimation(opacity);
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  return (
    <Animated.View
      testID={SKELETON_LOADING_TEST_ID}
      style={[styles.circle, { width, height: width, borderRadius: width / 2, opacity }]}
    />
  );
}

/** Holds the place of a score's ring. */
export const RivuzeSkeletonLoadingCircle = (props: RivuzeSkeletonLoadingCircleProps) => (
  <View style={props.containerStyle}>
    {props.loading ? <PulsingCircle width={props.width} /> : props.children}
  </View>
);

const styles = StyleSheet.create({ circle: { backgroundColor: rivuzeColorsV2.core300 } });
