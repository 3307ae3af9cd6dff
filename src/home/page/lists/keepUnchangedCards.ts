import type { LoadedCard } from '#home/contract';
import { homePageLog, homePageMetrics, type LoadedSlots } from '#home/feed';
import { describeError } from '#platform/utilities';

import { hasSameMembers } from '../useDerived';

/** Each card's JSON text when it arrived. Undefined if it has none. */
const texts = new WeakMap<LoadedCard, string | undefined>();

/** A replacer for `JSON.stringify`, which would write every map and set as "{}". */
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
 * Gives `next`, but with the earlier object for every card, list and map that hasn't changed, so
 * that it isn't redrawn. Callbacks and components aren't compared, and a card that can't be
 * compared counts as changed.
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
