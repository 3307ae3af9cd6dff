/*
 * Passes the insights on to a CardCarousel of medium cards and draws each as an
 * InsightDisplayCard. The number in the header is the length of the list, so an empty list has a
 * title without a number.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

import { braskLocalization } from '../../../../strings';
import type { MetricInsight } from '../../../../views/scores';
import { CardCarousel } from '../CardCarousel';
import { InsightDisplayCard } from './InsightDisplayCard';

interface BraskInsightsCardCarouselProps {
  /**
   * Compared by identity because of memo, so a changed list has to be a new array to be drawn.
   */
  insights: readonly MetricInsight[];
}

/** Cards with the most notable changes since the assessment before. */
export const BraskInsightsCardCarousel = memo(function BraskInsightsCardCarousel({
  insights,
}: BraskInsightsCardCarouselProps) {
  return (
    <CardCarousel
      testID="brask-insights-carousel"
      title={braskLocalization.getString('insights_carousel_header_title')}
      count={insights.length}
      size="medium"
      data={insights}
      renderCard={(insight) => <InsightDisplayCard {...insight} />}
      cardStyle={styles.card}
      style={styles.section}
    />
  );
});

const styles = StyleSheet.create({
  section: { backgroundColor: rivuzeColorsV2.core100 },
  card: { minHeight: 254 },
});
