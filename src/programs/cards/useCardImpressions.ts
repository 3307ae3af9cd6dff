import { useRef } from 'react';

import type { ContentCardData } from '#programs/base';
import { useLastingHandler } from '#ui/base';

/** When a card counts as seen. */
const viewabilityConfig = { itemVisiblePercentThreshold: 90, minimumViewTime: 500 };

interface Seen<Item> {
  item: Item;
  index?: number | null;
  isViewable: boolean;
}

/**
 * Gives a list's settings, with which it reports each card that comes into view. `isFirstView` is
 * true once for each content while the list is shown.
 */
export function useCardImpressions<Item>(
  cardOf: (item: Item) => ContentCardData | undefined,
  logContentInView?: (card: ContentCardData, isFirstView: boolean, index: number) => void,
) {
  const seen = useRef(new Set<string>());
  const onViewableItemsChanged = useLastingHandler(({ changed }: { changed: Seen<Item>[] }) => {
    for (const { item, index, isViewable } of changed) {
      const card = isViewable ? cardOf(item) : undefined;
      if (!card?.contentId) continue;
      logContentInView?.(card, !seen.current.has(card.contentId), index ?? 0);
      seen.current.add(card.contentId);
    }
  });
  return { viewabilityConfig, onViewableItemsChanged };
}
