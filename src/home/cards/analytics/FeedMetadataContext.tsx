import { createContext, use, useState, type PropsWithChildren } from 'react';

import type { AnalyticsMetadata } from '#home/contract';

/** What the feed has worked out for a card: the card's own metadata, and its place. */
export interface FeedManagedMetadata {
  analyticsMetadata: AnalyticsMetadata;
}

/** By loaded key. It is changed in place, so that a new deal doesn't draw every card again. */
export type FeedMetadataMap = Map<string, FeedManagedMetadata>;

export const FeedMetadataContext = createContext<FeedMetadataMap | undefined>(undefined);

/** Goes around a feed screen, which has a map of its own. */
export function FeedMetadataContextProvider({ children }: PropsWithChildren) {
  const [map] = useState((): FeedMetadataMap => new Map());
  return <FeedMetadataContext value={map}>{children}</FeedMetadataContext>;
}

/** As it is at this draw: a change causes none. */
export function useAnalyticsMetadataForKey(cardKey?: string): AnalyticsMetadata | undefined {
  const map = use(FeedMetadataContext);
  return cardKey === undefined ? undefined : map?.get(cardKey)?.analyticsMetadata;
}
