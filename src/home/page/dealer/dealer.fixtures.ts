import { DateTime } from 'luxon';

import type { SlotLayoutMetadata } from '#home/contract';
import type { CardMetadata } from '#home/feed';

import { defaultCardsDealerConfiguration } from './configuration';
import type { DealInputs } from './DealInputs';
import { keyOf } from './filters';

export function card(
  key: string,
  slotType: string,
  { domain = 'Sleep', ...slotLayoutMetadata }: SlotLayoutMetadata & { domain?: string } = {},
): CardMetadata {
  const registeredCard = { key: `pct://${key}`, slotType, component: () => null };
  return { domain, slotType, registeredCard, loadedCard: { key, data: {}, slotLayoutMetadata } };
}

/** A card for each letter, sorted by the alphabet. The cards from V on are static. */
export function letters(keys: string): CardMetadata[] {
  return keys
    .split('')
    .map((key) => card(key, key < 'V' ? 'feed' : 'tip', { priority: key.charCodeAt(0) }));
}

export function inputsOf(cards: CardMetadata[], changes: Partial<DealInputs> = {}): DealInputs {
  return {
    cards: new Map(cards.map((one) => [keyOf(one), one])),
    configuration: defaultCardsDealerConfiguration,
    now: DateTime.now(),
    findMissingState: () => 'gone',
    seen: new Set(),
    ...changes,
  };
}
