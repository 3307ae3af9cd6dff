import { DateTime } from 'luxon';

import { UpdateState } from '#home/cards';
import type { SlotLayoutMetadata } from '#home/contract';
import type { CardMetadata } from '#home/feed';

import type { DealInputs } from './advanceDeal';
import { defaultCardsDealerConfiguration } from './configuration';
import { keyOf } from './filters';

export const LOADING = { updateState: UpdateState.Loading, hasCacheTimedOut: false };
export const CACHE_TIMED_OUT = { ...LOADING, hasCacheTimedOut: true };
export const ABOVE = { updateState: UpdateState.AboveTheFold, hasCacheTimedOut: true };
export const BELOW = { updateState: UpdateState.BelowTheFold, hasCacheTimedOut: true };

export function card(
  key: string,
  slotType: string,
  { domain = 'Sleep', ...slotLayoutMetadata }: SlotLayoutMetadata & { domain?: string } = {},
): CardMetadata {
  const registeredCard = { key: `pct://${key}`, slotType, component: () => null };
  return { domain, slotType, registeredCard, loadedCard: { key, data: {}, slotLayoutMetadata } };
}

/** A card for each letter, sorted by the alphabet. From V on they are static. */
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
    ...changes,
  };
}
