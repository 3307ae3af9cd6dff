import { createElement, memo, useMemo, type FunctionComponent } from 'react';

import { WhileLoading } from '#core/manifest';
import type { CardComponent } from '#home/contract';
import { homePageLog, recordCountMetric } from '#home/feed';
import { InView } from '#ui/layout';

import type { FeedManagedMetadata } from '../analytics/FeedMetadataContext';
import { RivuzeFeedDataSkeletonLoading } from '../feed/skeletons';
import { IMPRESSION_FILTERED_SLOTS, noteCardImpression } from '../impressions/cardImpressions';
import { getInViewCallbackWithAnalytics } from '../impressions/engagementEvents';
import { useIsOutOfSight } from './OutOfSightContext';
import { RenderGuard } from './RenderGuard';

export interface MetricMetadata {
  slot: string;
  domain: string;
  /** The key under which the domain has registered the card. */
  key: string;
  /** The loaded key, which the card gets as `cardKey`. */
  id: string;
  /** The card's position, counted from 0. */
  position: number;
  instanceType?: string;
}

export interface CardWrapperProps {
  component: CardComponent;
  /** While this stays the same object, the card isn't drawn again. */
  data?: object;
  /**
   * Shows while the card's code loads. A card of the feed without a skeleton gets the usual bars.
   */
  skeleton?: FunctionComponent;
  metricMetadata: MetricMetadata;
  feedManagedMetadata?: FeedManagedMetadata;
  enableImpressionAnalyticsWrapper?: boolean;
}

function reportFailure({ domain, slot, key }: MetricMetadata, error: Error, stack: string) {
  homePageLog.error(
    `[HomePageCardWrapperComponent] The card ${key} of ${domain} failed: ${error.message}${stack}`,
  );
  recordCountMetric('CardRenderError', { domain, slot, key }, 1);
}

function CardWrapper(props: CardWrapperProps) {
  const { component, data, metricMetadata, feedManagedMetadata } = props;
  const { id: cardKey, slot } = metricMetadata;
  const isOutOfSight = useIsOutOfSight();
  const hasBars = Boolean(feedManagedMetadata) && !isOutOfSight;
  const Skeleton = isOutOfSight ? undefined : props.skeleton;

  // Stays the same element while the card only moves, or its list is drawn again.
  const card = useMemo(() => {
    // The bars also show while the card's own skeleton loads, or the cards below would jump twice.
    const bars = hasBars && <RivuzeFeedDataSkeletonLoading />;
    const standIn = <WhileLoading fallback={bars}>{Skeleton ? <Skeleton /> : bars}</WhileLoading>;
    return (
      <WhileLoading fallback={standIn}>
        {createElement<{ cardKey: string }>(component, { ...data, cardKey })}
      </WhileLoading>
    );
  }, [component, data, cardKey, Skeleton, hasBars]);

  const logged = props.enableImpressionAnalyticsWrapper && feedManagedMetadata?.analyticsMetadata;
  const isRemembered = IMPRESSION_FILTERED_SLOTS.has(slot);
  const isWatched = (logged || isRemembered) && !isOutOfSight;

  function onVisibilityChange(isVisible: boolean) {
    if (logged) getInViewCallbackWithAnalytics(logged)(isVisible);
    if (isRemembered && isVisible) void noteCardImpression(cardKey);
  }

  return (
    <RenderGuard
      // A list that reuses its rows must not hand one card's state to the next.
      key={cardKey}
      source={card}
      onError={(error, stack) => reportFailure(metricMetadata, error, stack)}
    >
      {isWatched ? <InView onChange={onVisibilityChange}>{card}</InView> : card}
    </RenderGuard>
  );
}

/** Draws every card of the feed, the carousels and the hub. A card's failure ends here. */
export const HomePageCardWrapperComponent = memo(CardWrapper);
