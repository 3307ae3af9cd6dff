import { featuredContentSlots } from './configuration';
import type { FilterCounts, Table } from './filters';
import type { Selection } from './selectCardsPerType';

export type DealerError =
  /** "UNKNOWN_ERROR" means that there were cards to deal. */
  'UNKNOWN_ERROR' | 'NO_DYNAMIC_NO_STATIC_CARDS_RECEIVED' | 'ALL_STATIC_CARDS_AVAILABLE_FILTERED';

export interface DealerErrorInfo {
  errorType: DealerError;
  filterResultCounts?: FilterCounts;
  slotsWithNoCards?: readonly string[];
}

/** Tells why the feed is empty, if it is. */
export function generateErrorInfo(
  { cardsPerType, filterCounts }: Selection,
  { cards, configuration }: Table,
): DealerErrorInfo {
  const { dynamicSetSlots, staticSetSlots } = configuration;
  const slots = [...new Set([...dynamicSetSlots, ...staticSetSlots, ...featuredContentSlots])];
  const received = new Set(Array.from(cards.values(), ({ slotType }) => slotType));

  const slotsWithNoCards = slots.filter((slot) => !received.has(slot));
  if (slotsWithNoCards.length === slots.length) {
    return { errorType: 'NO_DYNAMIC_NO_STATIC_CARDS_RECEIVED' };
  }

  const hasCardsLeft = cardsPerType.dynamic.length + cardsPerType.static.length > 0;
  return {
    errorType: hasCardsLeft ? 'UNKNOWN_ERROR' : 'ALL_STATIC_CARDS_AVAILABLE_FILTERED',
    filterResultCounts: filterCounts,
    slotsWithNoCards,
  };
}
