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
 * Gives the rows of a section's cards. A key without a card has no row. As long as the list of keys
 * stays the same, a row changes only when its own card does.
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
