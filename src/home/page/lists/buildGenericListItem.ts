import type { CardComponent, LoadedCard, RegisteredCard } from '#home/contract';
import {
  getInstanceTypeFromCardMetadata,
  getLayoutField,
  LevelPriorityDateSorter,
} from '#home/feed';

import type { ListItem, SlotBuilder } from './ListItem';

interface Entry {
  domain: string;
  registeredCard: RegisteredCard;
  loadedCard?: LoadedCard;
  component: CardComponent;
}

function toListItem(entry: Entry): ListItem {
  const { domain, registeredCard, loadedCard, component } = entry;
  return {
    key: (loadedCard ?? registeredCard).key,
    component,
    skeleton: loadedCard && registeredCard.skeleton,
    data: loadedCard?.data,
    domain,
    slot: registeredCard.slotType,
    registeredKey: registeredCard.key,
    instanceType: getInstanceTypeFromCardMetadata(entry),
  };
}

/**
 * Builds one slot's items in their order. A card whose load has brought nothing yet has its
 * skeleton.
 */
export const buildGenericListItem: SlotBuilder = (registeredByDomain, loadedSlots, loadingKeys) => {
  function listEntries(domain: string, registeredCard: RegisteredCard): Entry[] {
    const { key, component, skeleton } = registeredCard;
    const loadedCards = loadedSlots.get(key) ?? [];
    if (loadedCards.length === 0 && skeleton && loadingKeys.has(key)) {
      return [{ domain, registeredCard, component: skeleton }];
    }
    return loadedCards
      .map((loadedCard) => ({ domain, registeredCard, loadedCard, component }))
      .filter((entry) => !getLayoutField(entry, 'excludeCard'));
  }

  return [...registeredByDomain]
    .flatMap(([domain, cards]) => cards.flatMap((card) => listEntries(domain, card)))
    .sort(LevelPriorityDateSorter)
    .map(toListItem);
};
