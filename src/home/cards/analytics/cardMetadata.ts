import type { AnalyticsMetadata } from '#home/contract';
import {
  getInstanceTypeFromCardMetadata,
  getLayoutField,
  HOMEPAGE_ID,
  type CardMetadata,
} from '#home/feed';

/** Cards by their loaded keys. */
export type CardMetadataMap = ReadonlyMap<string, CardMetadata>;

const FEED_MANAGED = 'feed-managed';
const LAST_PROVIDER_INDEX = 9999;

/** What the events of a feed card say unless the card knows better. */
export const FEED_CARD_ANALYTICS = {
  pageId: HOMEPAGE_ID,
  objectType: 'CARD',
  eventAction: 'TAP',
} as const satisfies AnalyticsMetadata;

export function getObjectNameFromCardMetadata(card: CardMetadata): string {
  return getInstanceTypeFromCardMetadata(card) || card.registeredCard.key;
}

export function getMerchandisedStatus(isMerchandised: boolean | undefined): string | undefined {
  return isMerchandised === undefined ? undefined : String(Number(isMerchandised));
}

/** Overrides a card's metadata. An override without a value keeps the old one. */
export function getAnalyticsWithOverrides(
  base: AnalyticsMetadata,
  overrides?: AnalyticsMetadata,
): AnalyticsMetadata {
  if (!overrides) return base;
  const given = Object.entries(overrides).filter(([, value]) => value !== undefined);
  return { ...base, ...Object.fromEntries(given) };
}

/** The feed logs a card's impressions, unless the card does so itself or wants none. */
export function isImpressionAnalyticsWrapperEnabled(card: CardMetadata): boolean {
  const switches = card.emitAnalytics ?? getLayoutField(card, 'emitAnalytics');
  const mode = getLayoutField(card, 'impression') ?? FEED_MANAGED;
  return switches?.IMPRESSION !== false && mode === FEED_MANAGED;
}

function getCardMetadataForSlotTypes(cards: CardMetadataMap, slotTypes: Iterable<string>) {
  const wanted = new Set(slotTypes);
  return [...cards.values()].filter(({ slotType }) => wanted.has(slotType));
}

/** Sorts cards as the server gave them. The domains' own cards come last. */
export function getCardsInProviderProvidedOrder(
  cards: CardMetadataMap,
  slotTypes: Iterable<string>,
): CardMetadata[] {
  const indexOf = (card: CardMetadata) => card.providerDefinedIndex ?? LAST_PROVIDER_INDEX;
  return getCardMetadataForSlotTypes(cards, slotTypes).sort((a, b) => indexOf(a) - indexOf(b));
}
