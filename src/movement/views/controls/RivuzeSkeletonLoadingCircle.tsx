import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';

interface RivuzeSkeletonLoadingCircleProps {
  /** The diameter. */
  width: DimensionValue;
  loading: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Holds the place of a score's ring. */
export const RivuzeSkeletonLoadingCircle = ({
  width,
  ...props
}: RivuzeSkeletonLoadingCircleProps) => (
  <RivuzeFixedSkeletonLoading
    {...props}
    width="100%"
    height="100%"
    loadingContainerStyle={[styles.circle, { width }]}
  />
);

const styles = StyleSheet.create({
  circle: { aspectRatio: 1, borderRadius: '50%', overflow: 'hidden' },
});
