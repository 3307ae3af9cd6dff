import type { CardSetType } from '#home/feed';

import { defaultCardsDealerConfiguration } from './configuration';

/** The keys of each set, in their order. */
export type CardsPerType = Readonly<Record<CardSetType, readonly string[]>>;

export interface DealingRule {
  /**
   * If false, nothing is dealt without a dynamic card, and at most one static card comes after the
   * last.
   */
  dealWithoutDynamic: boolean;
  /** If true, the deal ends with the last dynamic card. */
  dynamicLed: boolean;
}

/**
 * The rule of every deal: static cards come only with a new deal, so each deal brings all that it
 * may.
 */
export const WHOLE_DEAL: DealingRule = { dealWithoutDynamic: true, dynamicLed: false };

/** Interleaves the two sets. The pattern repeats for as long as there are dynamic cards. */
export function dealCardsBySetPattern(
  setPattern: readonly CardSetType[],
  cardsPerType: CardsPerType,
  { dealWithoutDynamic, dynamicLed }: DealingRule,
): string[] {
  // A pattern without a place for dynamic cards would never end.
  const pattern = setPattern.includes('dynamic')
    ? setPattern
    : defaultCardsDealerConfiguration.setPattern;
  const taken = { dynamic: 0, static: 0 };
  const hasMore = (type: CardSetType) => taken[type] < cardsPerType[type].length;
  const dealt = new Set<string>();

  function dealOneRound(): void {
    for (const type of pattern) {
      if (!hasMore('dynamic') && (dynamicLed || !hasMore('static'))) return;

      const key = cardsPerType[type][taken[type]];
      taken[type] += 1;
      if (key !== undefined) dealt.add(key);
      if (!dealWithoutDynamic && type === 'static' && !hasMore('dynamic')) return;
    }
  }

  if (!dealWithoutDynamic && !hasMore('dynamic')) return [];
  do dealOneRound();
  while (hasMore('dynamic'));
  return [...dealt];
}
