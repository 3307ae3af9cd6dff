/*
 * Draws a card with a text about long-term benefits above a picture. MetricsCarousel adds it only
 * if the program has such a description that isn't empty.
 */
import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { LabLongTermBenefits } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { ResultCard } from './ResultCard';

const longTermBenefitCardTestId = 'long-term-benefit-card';

/** The shape of the picture. */
const RATIO = 320 / 140;

interface LongTermBenefitCardProps {
  longTermBenefitDescription: string;
}

export const LongTermBenefitCard = ({ longTermBenefitDescription }: LongTermBenefitCardProps) => (
  <ResultCard testID={longTermBenefitCardTestId} title={getString('ridez_long_term_benefits')}>
    <RivuzeText style={styles.description}>{longTermBenefitDescription}</RivuzeText>
    <View style={styles.picture}>
      <LabLongTermBenefits width="100%" height="100%" />
    </View>
  </ResultCard>
);

/**
 * The width and the ratio give the height: a picture 320 wide is 140 high. Hiding the overflow
 * clips it to the rounded corners, and the automatic top margin moves it to the bottom of a taller
 * card.
 */
const styles = StyleSheet.create({
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  picture: {
    width: '100%',
    aspectRatio: RATIO,
    marginTop: 'auto',
    borderRadius: cornerRadius,
    overflow: 'hidden',
  },
});
