import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';

interface RivuzeSkeletonLoadingCircleProps {
  /** The diameter. */
  width: number;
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
    width={width}
    height={width}
    loadingContainerStyle={[styles.circle, { width, height: width }]}
  />
);

const styles = StyleSheet.create({ circle: { borderRadius: '50%', overflow: 'hidden' } });
