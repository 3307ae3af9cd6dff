/*
 * Chooses between two presentations of the same list and, for a lone item, joins the item's own
 * props with the header props of the whole card. The analytics description is built once here and
 * goes to both the impression wrapper and the card, so views and presses carry the same names.
 */
import { useAnalyticsMetadataForKey } from '../analytics/FeedMetadataContext';
import { ImpressionAnalyticsCardWrapper } from '../impressions/impressionWrappers';
import { describeItem, type RivuzeFeedContentCardsProps } from './ContentCardItem';
import { RivuzeFeedContentCarousel } from './RivuzeFeedContentCarousel';
import { RivuzeFeedSingleContentCard } from './RivuzeFeedSingleContentCard';

/** A single item fills the card. Several items are in a carousel. */
export function RivuzeFeedContentCards(props: RivuzeFeedContentCardsProps) {
  const ofCard = useAnalyticsMetadataForKey(props.cardKey);
  const [only, ...others] = props.carouselData;
  // An empty list goes to the carousel too, which then renders nothing.
  if (!only || others.length > 0) return <RivuzeFeedContentCarousel {...props} />;

  // React doesn't hand `key` to a component as a prop, so it travels as cardKey, and the picture
  // becomes the children.
  const { key, content, ...item } = only;
  const analyticsMetadata = describeItem(only, ofCard, props.isMerchandised);

  return (
    <ImpressionAnalyticsCardWrapper key={key} analyticsMetadata={analyticsMetadata}>
      <RivuzeFeedSingleContentCard
        {...item}
        cardKey={key}
        analyticsMetadata={analyticsMetadata}
        testID={item.testID ?? props.testID}
        headerText={props.headerText}
        headerIcon={props.headerIcon}
        rightHeaderNavigationAction={props.rightHeaderNavigationAction}
      >
        {content}
      </RivuzeFeedSingleContentCard>
    </ImpressionAnalyticsCardWrapper>
  );
}
