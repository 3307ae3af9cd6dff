import type { AnalyticsEvent } from '#platform/analytics';

import { createTapEvent } from './standardizedEvents';

const pageId = 'NutritionHomepageFeed';
const slotName = 'nutrition-feed';

/** The hub's row for nutrition was pressed, which leads to the menu. */
export const nutritionHubTabTapEvent = createTapEvent({
  eventId: 'nutrition_hub_tab_tap_event',
  pageId: 'DomainHub',
  objectType: 'CARD',
  objectName: 'Nutrition',
});

/** A card of the feed was pressed, which leads to the menu. */
export const nutritionFeedCardTapEvent = createTapEvent({
  eventId: 'nutrition_feed_card_tap_event',
  pageId,
  objectType: 'CARD',
  objectName: 'NutritionDomainFeedCard',
});

export const nutritionDomainFeedCarouselCardTapEvent = (contentId: string): AnalyticsEvent =>
  createTapEvent({
    eventId: 'nutrition_domain_feed_carousel_card_tap_event',
    pageId,
    objectType: 'CARD',
    objectName: 'NutritionDomainFeedCarouselCard',
    contentId,
    slotName,
  });

/** The static card was pressed, which follows the recipes or stands alone without any. */
export function nutritionDomainFeedCarouselStaticCardTapEvent(
  isEmptyState: boolean,
  page: string,
): AnalyticsEvent {
  const kind = isEmptyState ? 'EmptyState' : 'FinalCard';
  return createTapEvent({
    eventId: 'nutrition_domain_feed_carousel_static_card_tap_event',
    pageId,
    objectType: 'CARD',
    objectName: `NutritionDomainFeedCarouselStaticCard-${kind}-${page}`,
    slotName,
  });
}
