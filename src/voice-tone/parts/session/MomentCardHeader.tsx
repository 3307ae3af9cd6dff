/*
 * Lays out one row with a colored descriptor, a dot and a duration. The length of the descriptor
 * decides the heading style and the extra space above the row. The duration is turned from
 * milliseconds into value and unit pairs by the lockup's format helper, so the caller passes the
 * raw number.
 */
import { StyleSheet, View } from 'react-native';

import {
  createNumberLockupFormatPropsDurationHrMinSecOrHMS,
  RivuzeNumberLockup,
  type RivuzeNumberLockupProps,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { adjustForSmallScreens } from '../adjustForSmallScreens';

/** The length from which a word is written smaller. */
const LONG_WORD = 12;
/**
 * Lower than the normal limit, so on a small screen shorter words already get the smaller heading.
 */
const LONG_WORD_ON_SMALL_SCREENS = 9;

interface MomentCardHeaderProps {
  mainDescriptor: string;
  descriptorColor: string;
  durationMillis: number;
  numberLockSize: RivuzeNumberLockupProps['size'];
  /** The card's place among the others. */
  index: number;
}

/** How somebody sounded, and for how long: the first row of every card of a notable moment. */
export function MomentCardHeader({
  mainDescriptor,
  descriptorColor,
  durationMillis,
  numberLockSize,
  index,
}: MomentCardHeaderProps) {
  // The comparison is strict, so a word exactly at the limit keeps the larger heading. With a
  // limit of 12, a descriptor of 12 characters uses h3 and one of 13 uses h4 plus the top padding.
  const isLong =
    mainDescriptor.length > adjustForSmallScreens(LONG_WORD, LONG_WORD_ON_SMALL_SCREENS);
  return (
    <View style={[styles.row, isLong && styles.lower]}>
      <RivuzeText
        style={[
          isLong ? rivuzeFontsV2.h4 : rivuzeFontsV2.h3,
          styles.descriptor,
          { color: descriptorColor },
        ]}
      >
        {mainDescriptor}
      </RivuzeText>
      <View style={styles.dot} />
      <RivuzeNumberLockup
        {...createNumberLockupFormatPropsDurationHrMinSecOrHMS(durationMillis)}
        size={numberLockSize}
        valueTextStyle={styles.duration}
        unitTextStyle={styles.duration}
        testID={`vbm-notable-moment-card-header-${index}-duration-millis`}
      />
    </View>
  );
}

/**
 * The descriptor may shrink, because React Native items don't by default; without it a long word
 * could push the duration out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    marginBottom: rivuzeSpacing.small + rivuzeSpacing.tiny,
  },
  lower: { paddingTop: rivuzeSpacing.tiny },
  descriptor: { flexShrink: 1, fontFamily: fontsV2.pagelyn.bold, textTransform: 'capitalize' },
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    marginHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.core700,
  },
  duration: { color: rivuzeColorsV2.core800 },
});
