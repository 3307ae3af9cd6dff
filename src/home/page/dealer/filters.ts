import type { DateTime } from 'luxon';

import { IMPRESSION_FILTERED_SLOTS, type CardMetadataMap } from '#home/cards';
import { getLayoutField, type CardMetadata } from '#home/feed';

import type { CardsDealerConfiguration } from './configuration';

export const SLOTS_ENABLED_FIRST_DEALT_CHECK: readonly string[] = ['whatsNew'];
const FIRST_DEALT_EXPIRY_DAYS = 7;

/** Dates by the loaded card's key. */
export type CardDates = ReadonlyMap<string, { date: DateTime }>;

/** How many cards each filter has removed, by its name. */
export type FilterCounts = ReadonlyMap<string, number>;

/** Everything that decides whether a card may be dealt. */
export interface Table {
  cards: CardMetadataMap;
  configuration: CardsDealerConfiguration;
  /** The keys of cards that show, or wait behind the pill. */
  feedKeys: ReadonlySet<string>;
  /** Static cards that have had their turn. */
  history: ReadonlySet<string>;
  firstDealt: CardDates;
  impressions?: CardDates;
  now: DateTime;
}

export const keyOf = (card: CardMetadata) => (card.loadedCard ?? card.registeredCard).key;

/** Applies filters in their order. The first one that matches removes the card, and is counted. */
function applyFilters(
  cards: readonly CardMetadata[],
  filters: Record<string, (card: CardMetadata) => boolean>,
  onKept?: (card: CardMetadata) => void,
): { kept: CardMetadata[]; counts: FilterCounts } {
  const tests = Object.entries(filters);
  const counts = new Map(tests.map(([name]) => [name, 0]));

  const kept = cards.filter((card) => {
    const [name] = tests.find(([, removes]) => removes(card)) ?? [];
    if (name === undefined) onKept?.(card);
    else counts.set(name, (counts.get(name) ?? 0) + 1);
    return name === undefined;
  });
  return { kept, counts };
}

export function isCardExpired(card: CardMetadata, startOfToday: DateTime): boolean {
  const expirationDate = getLayoutField(card, 'expirationDate');
  return !!expirationDate && expirationDate < startOfToday;
}

/** Applies the filters for all cards. */
export function filterCardsToDeal(cards: readonly CardMetadata[], table: Table) {
  const startOfToday = table.now.startOf('day');

  return applyFilters(
    cards.filter(({ loadedCard }) => loadedCard),
    {
      isAlreadyInFeed: (card) => table.feedKeys.has(keyOf(card)),
      isCardExpired: (card) => isCardExpired(card, startOfToday),
      isImpressionLoggedBeforeToday(card) {
        if (!IMPRESSION_FILTERED_SLOTS.has(card.slotType)) return false;
        const impression = table.impressions?.get(keyOf(card));
        return !!impression && impression.date < startOfToday;
      },
    },
  );
}

/**
 * Applies the further filters for static cards. If two cards exclude each other, the earlier one
 * stays.
 */
export function filterStaticCardsToDeal(cards: readonly CardMetadata[], table: Table) {
  const limitedSlots = table.configuration.limitOfOneDomainCardPerFeedSlots;
  const takenSlots = new Set<string>();
  const takenFeatures = new Set<string>();

  const slotOf = (card: CardMetadata) =>
    limitedSlots.includes(card.slotType) ? `${card.domain}\n${card.slotType}` : '';

  function featureOf(card: CardMetadata) {
    const featureId = getLayoutField(card, 'featureId');
    return featureId ? `${card.domain}\n${featureId}` : '';
  }

  function take(card: CardMetadata | undefined) {
    if (card && slotOf(card)) takenSlots.add(slotOf(card));
    if (card && featureOf(card)) takenFeatures.add(featureOf(card));
  }

  function isCardDealtTimeoutExpired(card: CardMetadata) {
    if (!SLOTS_ENABLED_FIRST_DEALT_CHECK.includes(card.slotType)) return false;
    const dealt = table.firstDealt.get(keyOf(card));
    return !!dealt && table.now > dealt.date.plus({ days: FIRST_DEALT_EXPIRY_DAYS });
  }

  for (const key of table.feedKeys) take(table.cards.get(key));
  return applyFilters(
    cards,
    {
      isAlreadyInHistory: (card) => table.history.has(keyOf(card)),
      isOtherCardForDomain: (card) => takenSlots.has(slotOf(card)),
      isCardDealtTimeoutExpired,
      isInvalidByFeatureId: (card) => takenFeatures.has(featureOf(card)),
    },
    take,
  );
}
