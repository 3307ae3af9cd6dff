import { DateTime } from 'luxon';

import type { CardItem, CardMetadataMap } from '#home/cards';
import { LevelPriorityDateSorter, useRemoteConfig } from '#home/feed';

import { getString } from '../strings';
import { hasSameMembers, useDerived } from '../useDerived';
import { featuredContentSlots } from './configuration';
import { isCardExpired, keyOf } from './filters';
import { useCardItems } from './useCardItems';

/** Gives the rows below the feed. A card that is in the feed isn't shown twice. */
export function useFeaturedCards(
  cards: CardMetadataMap,
  dealtOrder: readonly string[],
): readonly CardItem[] {
  const { featuredContentSize } = useRemoteConfig();

  const keys = useDerived<readonly string[]>([cards, dealtOrder, featuredContentSize], (shown) => {
    const startOfToday = DateTime.now().startOf('day');
    const dealt = new Set(dealtOrder);
    const best = [...cards.values()]
      .filter((card) => featuredContentSlots.includes(card.slotType))
      .filter((card) => !isCardExpired(card, startOfToday) && !dealt.has(keyOf(card)))
      .sort(LevelPriorityDateSorter)
      .slice(0, featuredContentSize)
      .map(keyOf);
    return shown && hasSameMembers(shown, best) ? shown : best;
  });

  return useCardItems(keys, cards, getString('featured_content_section_title'));
}
