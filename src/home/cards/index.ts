// Cards of the feed. Each brings its gutters and the space around it.
export type { ContentCardItem, RivuzeFeedContentCardsProps } from './content/ContentCardItem';
export { RivuzeFeedContentCards } from './content/RivuzeFeedContentCards';
export { RivuzeFeedCard, type RivuzeFeedCardProps } from './feed/RivuzeFeedCard';
export {
  RivuzeFeedScheduledCard,
  type RivuzeFeedScheduledCardProps,
} from './feed/RivuzeFeedScheduledCard';
export { RivuzeFeedScheduledVideoCard } from './feed/RivuzeFeedScheduledVideoCard';
export {
  RivuzeFeedSinglePromoCard,
  type RivuzeFeedSinglePromoCardProps,
} from './feed/RivuzeFeedSinglePromoCard';
export { RivuzeFeedDataSkeletonLoading, RivuzeFeedStaticSkeletonLoading } from './feed/skeletons';
export { recallHeights, SteadyHeight } from './frame/SteadyHeight';

// Tiles, reminders, and the hub's cards and rows. Each fills the place that its list gives it.
export { RivuzeReminderCard, type RivuzeReminderCardProps } from './feed/RivuzeReminderCard';
export {
  getMetricUnitLockupProps,
  type MetricUnit,
  type MetricValueAndUnit,
} from './figures/getMetricUnitLockupProps';
export { RivuzeDomainHubMetric } from './figures/RivuzeDomainHubMetric';
export {
  RivuzePinnedMetricCard,
  type RivuzePinnedMetricCardProps,
} from './figures/RivuzePinnedMetricCard';
export { RivuzeDomainHubCard, type RivuzeDomainHubCardProps } from './hub/RivuzeDomainHubCard';
export {
  RivuzeDomainHubCardFtue,
  type RivuzeDomainHubCardFtueProps,
} from './hub/RivuzeDomainHubCardFtue';
export { RivuzeDomainIngress, type RivuzeDomainIngressProps } from './hub/RivuzeDomainIngress';

// The icons of the domains.
export * from './domainIcons';

// Functions that log impressions and presses of cards.
export { getImpressionWrapper, hasTopLevelImpression } from './impressions/impressionWrappers';
export { usePressWithImpressionAndAnalytics } from './impressions/pressHooks';

// Components for screens that draw a domain's cards.
export { buildCardItem, buildCards, type CardItem } from './wrapper/buildCards';
export {
  HomePageCardWrapperComponent,
  type CardWrapperProps,
} from './wrapper/HomePageCardWrapperComponent';
export { OutOfSightContext, useIsOutOfSight } from './wrapper/OutOfSightContext';
export { RenderGuard } from './wrapper/RenderGuard';

// What screens need to know or record about the cards.
export {
  getAnalyticsWithOverrides,
  getCardsInProviderProvidedOrder,
  type CardMetadataMap,
} from './analytics/cardMetadata';
export {
  recordCardVisibilityChangeAnalytics,
  recordCarouselCardOnFocusAnalytics,
  recordDealAnalytics,
  recordTotalDealAnalytics,
  type VisibilityChange,
} from './analytics/feedEvents';
export { FeedMetadataContext, FeedMetadataContextProvider } from './analytics/FeedMetadataContext';
export { UpdateState } from './analytics/UpdateState';
export { LOADING_KEY, useCardsChangedMetrics } from './analytics/useCardsChangedMetrics';
export {
  CARD_IMPRESSION_CACHE_KEY,
  clearCardImpressions,
  IMPRESSION_FILTERED_SLOTS,
} from './impressions/cardImpressions';
export {
  CardsImpressionContext,
  CardsImpressionContextProvider,
} from './impressions/CardsImpressionContext';
