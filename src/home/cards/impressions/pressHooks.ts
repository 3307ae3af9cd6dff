import { use, useMemo } from 'react';

import type { AnalyticsMetadata } from '#home/contract';

import { FeedMetadataContext } from '../analytics/FeedMetadataContext';
import { noteCardImpression } from './cardImpressions';
import { logInteractionEvent } from './engagementEvents';

type Handler<Args extends unknown[]> = ((...args: Args) => void) | undefined;

/** Logs the interaction before it calls `onPress`. Without one, there is nothing to press. */
export function useOnPressWithAnalytics<Args extends unknown[]>({
  analyticsMetadata,
  onPress,
}: {
  analyticsMetadata?: AnalyticsMetadata;
  onPress?: Handler<Args>;
}): { onPress: Handler<Args> } {
  return useMemo(() => {
    if (!onPress) return { onPress };
    return {
      onPress(...args: Args) {
        if (analyticsMetadata) logInteractionEvent(analyticsMetadata);
        onPress(...args);
      },
    };
  }, [analyticsMetadata, onPress]);
}

/**
 * Logs the interaction for a card of the feed, which also counts as seen then. Without metadata, it
 * takes what the feed holds for the key at the time of the press, as the card may have moved since
 * its draw.
 */
export function usePressWithImpressionAndAnalytics(
  onPress: Handler<[]>,
  cardKey?: string,
  analyticsMetadata?: AnalyticsMetadata,
): Handler<[]> {
  const feed = use(FeedMetadataContext);
  if (!onPress) return undefined;

  return () => {
    const dealt = cardKey === undefined ? undefined : feed?.get(cardKey);
    if (cardKey !== undefined && dealt) void noteCardImpression(cardKey);

    const metadata = analyticsMetadata ?? dealt?.analyticsMetadata;
    if (metadata) logInteractionEvent(metadata);
    onPress();
  };
}
