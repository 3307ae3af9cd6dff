import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

import { UpNextComponentCard } from './UpNextComponentCard';

export function PfpUpNextWidgetLoading(props: { containerStyle?: StyleProp<ViewStyle> }) {
  const { width } = useSafeWindowDimensions();
  const card = <UpNextComponentCard isSkeletonLoading label="abc" windowWidth={width} />;

  return (
    <View style={[styles.widget, props.containerStyle]}>
      <RivuzeSkeletonLoading loading testID="loading-up-next-component-1">
        <View style={styles.picture} />
      </RivuzeSkeletonLoading>
      {card}
      {card}
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { height: 380, gap: rivuzeSpacing.base, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1.778 },
});
