import { SlotLayoutLevel } from '#home/contract';
import { LevelPriorityDateSorter, LevelSorter, type CardMetadata } from '#home/feed';

import type { CardsPerType } from './dealCardsBySetPattern';
import {
  filterCardsToDeal,
  filterStaticCardsToDeal,
  keyOf,
  type FilterCounts,
  type Table,
} from './filters';

export interface Selection {
  cardsPerType: CardsPerType;
  filterCounts: FilterCounts;
}

/** Changes a copy, as the card belongs to its domain. */
function raiseWhatsNew(card: CardMetadata): CardMetadata {
  const { loadedCard, slotType } = card;
  if (slotType !== 'whatsNew' || !loadedCard) return card;

  const slotLayoutMetadata = { ...loadedCard.slotLayoutMetadata, level: SlotLayoutLevel.High };
  return { ...card, loadedCard: { ...loadedCard, slotLayoutMetadata } };
}

/** Picks the candidates that may be dealt, in two sorted sets. */
export function selectCardsPerType(candidates: readonly CardMetadata[], table: Table): Selection {
  const { dynamicSetSlots, staticSetSlots } = table.configuration;
  const common = filterCardsToDeal(candidates, table);
  const cards = common.kept.map(raiseWhatsNew);
  const ofSlots = (slots: readonly string[]) =>
    cards.filter(({ slotType }) => slots.includes(slotType));

  const dynamicCards = ofSlots(dynamicSetSlots).sort(LevelPriorityDateSorter);
  const dynamic = dynamicCards.map(keyOf);
  const statics = filterStaticCardsToDeal(ofSlots(staticSetSlots).sort(LevelSorter), {
    ...table,
    feedKeys: new Set([...table.feedKeys, ...dynamic]),
  });

  return {
    cardsPerType: { dynamic, static: statics.kept.map(keyOf) },
    filterCounts: new Map([...statics.counts, ...common.counts]),
  };
}
