import { View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

/** Placeholders for rows that are loading. */
export const LoadingRows = ({ count }: { count: number }) => (
  <RivuzeSkeletonLoading
    loading
    lines={count}
    height={rivuzeSpacing.xxl}
    containerStyle={{ margin: rivuzeSpacing.outsideGutter }}
  >
    <View style={{ height: count * rivuzeSpacing.xxl }} />
  </RivuzeSkeletonLoading>
);
