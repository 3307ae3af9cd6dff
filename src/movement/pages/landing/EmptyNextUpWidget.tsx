import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

interface BarProps {
  /** Invisible text that gives the bar its size. */
  like: string;
  style: StyleProp<TextStyle>;
}

const Bar = ({ like, style }: BarProps): ReactNode => (
  <RivuzeSkeletonLoading loading containerStyle={styles.bar}>
    <RivuzeText style={style}>{like}</RivuzeText>
  </RivuzeSkeletonLoading>
);

/** Holds the place of the exercises and their films. */
export const EmptyNextUpWidget = () => (
  <View testID="brask-empty-next-up" style={styles.widget}>
    <Bar
      like={braskLocalization.getString(
        'movement_program_domain_paragraph_for_above_threshold_score',
      )}
      style={rivuzeFontsV2.paragraphSmall}
    />
    <View style={styles.titles}>
      <Bar like="FOCUS:" style={rivuzeFontsV2.capsSmall} />
      <Bar like="HIPS & TRUNK, SIDE TO SIDE" style={rivuzeFontsV2.capsSmall} />
    </View>
    <RivuzeSkeletonLoading loading>
      <View style={styles.film} />
    </RivuzeSkeletonLoading>
  </View>
);

const styles = StyleSheet.create({
  widget: { gap: rivuzeSpacing.base, paddingHorizontal: rivuzeSpacing.outsideGutter },
  bar: { alignSelf: 'flex-start' },
  titles: { gap: 20 },
  film: { width: '100%', height: 200 },
});
