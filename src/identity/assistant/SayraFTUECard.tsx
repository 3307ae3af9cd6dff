/*
 * Draws a card with a header, a headline, some hints and a link that opens SayraPrivacyPage. Its
 * texts come from q7qLocalization, and it takes no props and keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeCard } from '#ui/layout';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sayraFontStyles } from './sayraFontStyles';
import { q7qLocalization } from './strings';

const { getString } = q7qLocalization;

/**
 * Each entry is the end of a string's key: 'sleep' reads sayra_ftue_card_hint_sleep. The card
 * shows the hints in this order, and a new entry needs a string of that name.
 */
const HINTS = ['health', 'sleep', 'activity', 'tone', 'body'] as const;

/** Invites the person to connect the voice assistant. */
export function SayraFTUECard() {
  return (
    <RivuzeCard style={styles.card}>
      <RivuzeText style={styles.header}>{getString('sayra_ftue_card_header_text')}</RivuzeText>
      <RivuzeText role="heading" style={styles.headline}>
        {getString('sayra_ftue_card_headline_text')}
      </RivuzeText>
      {HINTS.map((hint) => (
        <RivuzeText key={hint} style={sayraFontStyles.sayraHintBase}>
          {getString(`sayra_ftue_card_hint_${hint}`)}
        </RivuzeText>
      ))}
      <View style={styles.link}>
        <RivuzeLinkButton
          text={getString('sayra_ftue_card_connect_link_text')}
          onPress={() => navigate('SayraPrivacyPage')}
        />
      </View>
    </RivuzeCard>
  );
}

/**
 * In headline, fontFamily and color stand after the spread, so they win over values that the
 * spread brings.
 */
const styles = StyleSheet.create({
  card: { gap: rivuzeSpacing.small },
  header: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText },
  headline: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  link: { alignSelf: 'flex-start', marginTop: rivuzeSpacing.small },
});
