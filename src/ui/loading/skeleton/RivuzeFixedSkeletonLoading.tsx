import type { StyleProp, ViewStyle } from 'react-native';

import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';

import {
  RivuzeSkeletonLoadingContainer,
  type SkeletonBarsProps,
} from './RivuzeSkeletonLoadingContainer';

interface RivuzeFixedSkeletonLoadingProps extends RivuzeBaseProps, SkeletonBarsProps {
  loading?: boolean;
  loadingContainerStyle?: StyleProp<ViewStyle>;
}

/** Placeholder bars with a given size. The children are only mounted after loading. */
export function RivuzeFixedSkeletonLoading(props: RivuzeFixedSkeletonLoadingProps) {
  return (
    <RivuzeBaseComponent {...props} aria-live="polite">
      {props.loading ? (
        <RivuzeSkeletonLoadingContainer {...props} containerStyle={props.loadingContainerStyle} />
      ) : (
        props.children
      )}
    </RivuzeBaseComponent>
  );
}
