import type { LoadedCard } from '#home/contract';
import { homePageLog, homePageMetrics, type LoadedSlots } from '#home/feed';
import { describeError } from '#platform/utilities';

import { hasSameMembers } from '../useDerived';

/** What each card said when it arrived. Nothing for one that has no JSON text. */
const texts = new WeakMap<LoadedCard, string | undefined>();

/** For `JSON.stringify`: every map and set would read "{}". */
export function spellOut(_name: string, value: unknown): unknown {
  return value instanceof Map || value instanceof Set ? Array.from<unknown>(value) : value;
}

function toText(card: LoadedCard): string | undefined {
  try {
    return JSON.stringify(card, spellOut);
  } catch (error) {
    const reason = describeError(error);
    homePageLog.error(`[usePresentableData] Error comparing card items: ${reason}`);
    return undefined;
  }
}

/**
 * `next`, with the earlier object for every card, list and map that says the same as before, so
 * that nothing is drawn again for it. Callbacks and components take no part in the comparison, and
 * a card that can't be compared counts as changed.
 */
export function keepUnchangedCards(previous: LoadedSlots, next: LoadedSlots): LoadedSlots {
  let hasFailed = false;

  function keepCard(card: LoadedCard, before: LoadedCard | undefined): LoadedCard {
    if (!texts.has(card)) {
      texts.set(card, toText(card));
      hasFailed ||= texts.get(card) === undefined;
    }
    const text = texts.get(card);
    return before && text !== undefined && text === texts.get(before) ? before : card;
  }

  function keepList(cards: readonly LoadedCard[], before: readonly LoadedCard[] | undefined) {
    if (cards === before) return before;
    const byKey = new Map(before?.map((card) => [card.key, card]));
    const kept = cards.map((card) => keepCard(card, byKey.get(card.key)));
    if (before && hasSameMembers(kept, before)) return before;
    return hasSameMembers(kept, cards) ? cards : kept;
  }

  const kept = new Map([...next].map(([key, cards]) => [key, keepList(cards, previous.get(key))]));
  homePageMetrics.recordCounter('UsePresentableCompareError', 'Count', Number(hasFailed));

  const isSame =
    kept.size === previous.size && [...kept].every(([key, cards]) => cards === previous.get(key));
  return isSame ? previous : kept;
}
