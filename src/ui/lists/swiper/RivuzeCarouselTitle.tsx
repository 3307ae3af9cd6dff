import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectStyleForMireoLite,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

interface RivuzeCarouselTitleProps {
  title: string;
  count: number | string;
  titleStyle?: 'headline' | 'label';
}

/** The title of a row of cards, with their number. */
export function RivuzeCarouselTitle({
  title,
  count,
  titleStyle = 'label',
}: RivuzeCarouselTitleProps) {
  return (
    <View style={styles.row}>
      <RivuzeText role="heading" aria-level={2} style={[styles.title, styles[titleStyle]]}>
        {title}
      </RivuzeText>
      <View style={styles.dot} />
      <RivuzeText style={styles.count}>{count}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: rivuzeSpacing.medium,
    marginVertical: 12,
  },
  title: { flexShrink: 1, color: rivuzeColorsV2.brandText },
  headline: { ...rivuzeFontsV2.large, fontFamily: fontsV2.orlen.bold },
  label: selectStyleForMireoLite(rivuzeFontsV2.h4, rivuzeFontsV2.capsMedium),
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    marginHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core500', 'brand500'),
  },
  count: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.secondaryText },
});
