import type { CardMetadataMap } from '#home/cards';
import type { LoadedCard, RegisteredCard } from '#home/contract';
import {
  getLayoutField,
  type CardMetadata,
  type LoadedSlots,
  type RegisteredSlots,
} from '#home/feed';

function describe(domain: string, registeredCard: RegisteredCard, loadedCard: LoadedCard) {
  const layout = { registeredCard, loadedCard };
  return {
    ...layout,
    domain,
    slotType: registeredCard.slotType,
    analyticsMetadata: getLayoutField(layout, 'analyticsMetadata'),
    emitAnalytics: getLayoutField(layout, 'emitAnalytics'),
  };
}

/**
 * Creates a record for each loaded card. A card that is the same object keeps its record from
 * `previous`.
 */
export function createCardMetadataMap(
  registeredSlots: RegisteredSlots,
  loadedSlots: LoadedSlots,
  previous?: CardMetadataMap,
): CardMetadataMap {
  const records = new Map<string, CardMetadata>();

  function add(domain: string, registeredCard: RegisteredCard) {
    for (const loadedCard of loadedSlots.get(registeredCard.key) ?? []) {
      const before = previous?.get(loadedCard.key);
      const isSame = before?.loadedCard === loadedCard && before.registeredCard === registeredCard;
      records.set(loadedCard.key, isSame ? before : describe(domain, registeredCard, loadedCard));
    }
  }

  for (const byDomain of registeredSlots.values()) {
    for (const [domain, cards] of byDomain) cards.forEach((card) => add(domain, card));
  }
  return records;
}
