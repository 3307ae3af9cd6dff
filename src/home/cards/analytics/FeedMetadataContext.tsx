import { createContext, use, useState, type PropsWithChildren } from 'react';

import type { AnalyticsMetadata } from '#home/contract';

/** What the feed has worked out for a card: the card's own metadata, and its place. */
export interface FeedManagedMetadata {
  analyticsMetadata: AnalyticsMetadata;
}

/**
 * Metadata by loaded key. The map is changed in place, so that a new deal doesn't redraw every
 * card.
 */
export type FeedMetadataMap = Map<string, FeedManagedMetadata>;

export const FeedMetadataContext = createContext<FeedMetadataMap | undefined>(undefined);

/** Wraps a feed screen, and gives it a map of its own. */
export function FeedMetadataContextProvider({ children }: PropsWithChildren) {
  const [map] = useState((): FeedMetadataMap => new Map());
  return <FeedMetadataContext value={map}>{children}</FeedMetadataContext>;
}

/** Gives the metadata as it is at this draw. A change of it causes no redraw. */
export function useAnalyticsMetadataForKey(cardKey?: string): AnalyticsMetadata | undefined {
  const map = use(FeedMetadataContext);
  return cardKey === undefined ? undefined : map?.get(cardKey)?.analyticsMetadata;
}
