/*
 * Shows three descriptors as one sentence, built from localized fragments with the words set in
 * bold between them. The list is checked first, and any list that doesn't hold exactly three
 * usable words ends in the placeholder. The sentence can be pressed if a handler is given.
 */
import { Pressable, StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import type { DateFormatType } from '../../data/records';
import { vbmL10n, type VbmStringKey } from '../../strings';

export const EMOTION_DESCRIPTORS_TEST_ID = 'emotion-descriptors';

/**
 * The record type demands a key for each `DateFormatType`, so a new form doesn't compile until it
 * has its beginning.
 */
const BEGINNINGS: Readonly<Record<DateFormatType, VbmStringKey>> = {
  current: 'hero_card_descriptors_current',
  daily_summary: 'hero_card_descriptors_summary',
  historical: 'hero_card_descriptors_historical',
};

interface EmotionDescriptorsProps {
  emotionDescriptors?: readonly string[];
  /** The form of the sentence's beginning. */
  dateFormatType: DateFormatType;
  onPress?: () => void;
}

/** "You sounded glad, kind and calm.", or "--" unless there are three words. */
export function EmotionDescriptors({
  emotionDescriptors = [],
  dateFormatType,
  onPress,
}: EmotionDescriptorsProps) {
  // `more` catches a fourth word, so that a longer list gives the placeholder and isn't silently
  // cut to three. An empty string among the first three is falsy and counts as missing too.
  const [first, second, third, ...more] = emotionDescriptors;
  if (!first || !second || !third || more.length > 0) {
    return (
      <RivuzeText style={styles.nothing}>
        {vbmL10n.getString('hero_card_null_data_value')}
      </RivuzeText>
    );
  }

  // Without a handler, this is disabled and has neither a role nor a focus stop of its own, so it
  // isn't announced as a button. JSX drops the line breaks between the fragments, so any space
  // around the words must come from the localized strings.
  return (
    <Pressable
      testID={EMOTION_DESCRIPTORS_TEST_ID}
      disabled={!onPress}
      accessible={!!onPress}
      role={onPress && 'button'}
      onPress={onPress}
    >
      <RivuzeText testID="vbm-emotion-descriptors-text" style={styles.sentence}>
        {vbmL10n.getString(BEGINNINGS[dateFormatType])}
        <RivuzeText style={styles.descriptor}>{first}</RivuzeText>
        {vbmL10n.getString('hero_card_descriptors_mid_join')}
        <RivuzeText style={styles.descriptor}>{second}</RivuzeText>
        {vbmL10n.getString('hero_card_descriptors_and')}
        <RivuzeText style={styles.descriptor}>{third}</RivuzeText>
        {vbmL10n.getString('hero_card_descriptors_period')}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  nothing: { ...rivuzeFontsV2.numberHero, color: rivuzeColorsV2.coreDark },
  sentence: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreDark },
  descriptor: {
    ...rivuzeFontsV2.serifMedium,
    fontFamily: fontsV2.pagelyn.bold,
    color: rivuzeColorsV2.coreDark,
  },
});
