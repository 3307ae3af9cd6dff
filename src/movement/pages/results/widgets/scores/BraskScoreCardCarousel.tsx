/*
 * Shows a large card for each score, or a single placeholder card while the list is empty. The
 * placeholder travels through the carousel as an ordinary item, and renderCard recognizes it by
 * identity, so it must be passed on as the same object and not as a copy.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { rivuzeColorsV2, rivuzeShadowsV2 } from '#ui/tokens';

import { braskLocalization } from '../../../../strings';
import { EMPTY_SCORE_DATA_PLACEHOLDER, type ScoreData } from '../../../../views/scores';
import { CardCarousel } from '../CardCarousel';
import { BraskScoreCard, EmptyBraskScoreCard } from './BraskScoreCard';

interface BraskScoreCardCarouselProps {
  /** The scores. Empty while they are loading. */
  scoreDetails: readonly ScoreData[];
}

/** Cards that explain what each score means. */
export const BraskScoreCardCarousel = memo(function BraskScoreCardCarousel({
  scoreDetails,
}: BraskScoreCardCarouselProps) {
  // The count comes from scoreDetails and not from the list with the placeholder, so the header
  // shows no number while loading.
  return (
    <CardCarousel
      testID="resultsCarousel"
      title={braskLocalization.getString('score_carousel_header_title')}
      count={scoreDetails.length}
      size="large"
      data={scoreDetails.length > 0 ? scoreDetails : [EMPTY_SCORE_DATA_PLACEHOLDER]}
      renderCard={(item) =>
        item === EMPTY_SCORE_DATA_PLACEHOLDER ? (
          <EmptyBraskScoreCard />
        ) : (
          <BraskScoreCard {...item} />
        )
      }
      style={styles.section}
    />
  );
});

/**
 * Only the lower border's width is set here; its color comes from the section style of
 * CardCarousel, which this one is merged over.
 */
const styles = StyleSheet.create({
  section: {
    ...rivuzeShadowsV2.shadow200,
    borderBottomWidth: 1,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
