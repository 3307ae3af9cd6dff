import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getPEBinEmoji, getPEBinName } from '../../../data/records';
import { calculateColumns } from '../../../parts';
import { VbmToneCategories, VbmUISample } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { BlockText, BlockTitle } from './texts';

const EMOJI_SIZE = 32;
const SAMPLE_RATIO = 25 / 38;

/** The emotions by bin. */
const CATEGORIES = [
  'tone_category_happy_description',
  'tone_category_calm_description',
  'tone_category_neutral_description',
  'tone_category_sad_description',
  'tone_category_angry_description',
] as const;

/** Explains positivity, energy and the emotions. `backgroundColor` is a style. */
export function UnderstandingYourResults({
  backgroundColor,
}: {
  backgroundColor?: StyleProp<ViewStyle>;
}) {
  const { threeColWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View style={[styles.block, backgroundColor]}>
      <BlockTitle text="enrollment_understanding_your_results_title" />
      <BlockText text="enrollment_understanding_your_results_text" />
      <UISampleComponent />
      <View style={styles.row}>
        <View style={styles.texts}>
          <RivuzeText role="heading" style={styles.heading}>
            {vbmL10n.getString('enrollment_understanding_your_results_tone_categories_title')}
          </RivuzeText>
          <BlockText text="enrollment_understanding_your_results_tone_categories_text" />
        </View>
        <VbmToneCategories width={threeColWidth} height={threeColWidth} />
      </View>
      <CategoryExplanations />
    </View>
  );
}

function UISampleComponent() {
  const width = useSafeWindowDimensions().width - 2 * rivuzeSpacing.medium;
  return (
    <RivuzeShadow shadowStyle="shadow200" borderRadius={cornerRadius}>
      <VbmUISample width="100%" height={width * SAMPLE_RATIO} />
    </RivuzeShadow>
  );
}

function CategoryExplanations() {
  return (
    <View style={styles.categories}>
      {CATEGORIES.map((description, bin) => {
        const Emoji = getPEBinEmoji(bin);
        return (
          <View key={description} style={styles.row}>
            {Emoji && <Emoji width={EMOJI_SIZE} height={EMOJI_SIZE} />}
            <View style={styles.texts}>
              <RivuzeText style={styles.category}>{getPEBinName(bin)}</RivuzeText>
              <BlockText text={description} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  texts: { flex: 1, gap: rivuzeSpacing.tiny },
  heading: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  categories: { gap: rivuzeSpacing.base },
  category: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark },
});
