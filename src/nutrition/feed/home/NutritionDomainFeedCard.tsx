import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { NutritionAspectRatioImage } from '#nutrition/eating-styles';
import { getDeviceWidth } from '#nutrition/parts';

import type { FeedCardData } from '../widgets/cardData';

const NUTRITION_FEED_CARD_TEST_ID = 'nutrition-feed-card';

/** A card with one picture and a link. */
export default function NutritionDomainFeedCard(props: Omit<FeedCardData, 'action'>) {
  const { headerText, imageUrl, footerText, cardKey, testID, onPressEntireCard } = props;

  return (
    <RivuzeFeedSinglePromoCard
      testID={`${testID}-${NUTRITION_FEED_CARD_TEST_ID}`}
      cardKey={cardKey}
      headerText={headerText}
      footerLinkText={footerText}
      onPress={onPressEntireCard}
    >
      <NutritionAspectRatioImage
        imageWidth={getDeviceWidth()}
        aspectRatioWidth={375}
        aspectRatioHeight={211}
        imageUrl={imageUrl}
      />
    </RivuzeFeedSinglePromoCard>
  );
}
