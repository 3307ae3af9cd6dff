import { StyleSheet, View } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

const BARS = { loading: true, showImmediately: true, width: '100%' } as const;
const PICTURE_HEIGHT = 144;

/** Bars in the places of a content's picture and texts. */
export const ContentBars = () => (
  <View style={styles.bars}>
    <RivuzeFixedSkeletonLoading {...BARS} height={PICTURE_HEIGHT} />
    <RivuzeFixedSkeletonLoading
      {...BARS}
      height={rivuzeSpacing.base}
      lines={5}
      accessible={false}
    />
  </View>
);

const styles = StyleSheet.create({
  bars: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
