import { use } from 'react';

import {
  buildCardItem,
  FeedMetadataContext,
  type CardItem,
  type CardMetadataMap,
} from '#home/cards';
import type { CardMetadata } from '#home/feed';

import { useDerived } from '../useDerived';

interface Section {
  keys: readonly string[];
  items: readonly CardItem[];
  itemByCard: ReadonlyMap<CardMetadata, CardItem>;
}

/**
 * The rows of a section's cards; a key without a card has none. While the keys are the same list, a
 * row is another object only when its own card has changed.
 */
export function useCardItems(
  keys: readonly string[],
  cards: CardMetadataMap,
  containerName: string,
): readonly CardItem[] {
  const feedMetadata = use(FeedMetadataContext);

  return useDerived<Section>([keys, cards], (previous) => {
    const kept = previous?.keys === keys ? previous.itemByCard : undefined;
    const itemByCard = new Map<CardMetadata, CardItem>();

    keys.forEach((key, position) => {
      const card = cards.get(key);
      if (!card) return;
      const place = { position, total: keys.length, containerName };
      const item = kept?.get(card) ?? buildCardItem(card, place, feedMetadata);
      if (item) itemByCard.set(card, item);
    });
    return { keys, items: [...itemByCard.values()], itemByCard };
  }).items;
}
