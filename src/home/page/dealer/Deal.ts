import type { DateTime } from 'luxon';

import type { CardDates } from './filters';
import type { DealerErrorInfo } from './generateErrorInfo';

/** A card's place in the feed, which belongs to its registered key. */
export interface StoredPlace {
  registeredKey: string;
  /** The key of the loaded card. When the card comes again, it may have another one. */
  key: string;
  /** The card drew nothing, so that a skeleton would only make the others jump. */
  isBlank?: boolean;
}

export interface Place extends StoredPlace {
  shows: 'card' | 'skeleton' | 'nothing';
}

/** What the next start of the same day shows. */
export interface LastDeal {
  /** The day of the deal, such as "2025-06-13". Undefined when a new deal is due. */
  dealtOn?: string;
  /** The places from the top down. */
  places: readonly StoredPlace[];
}

/** What the dealer stores for the next start. */
export interface DealerMemory {
  lastDeal: LastDeal;
  /** Static cards that have had their turn. */
  history: ReadonlySet<string>;
  firstDealt: CardDates;
}

export const EMPTY_MEMORY: DealerMemory = {
  lastDeal: { places: [] },
  history: new Set(),
  firstDealt: new Map(),
};

/** The feed's order at one moment. A field that is the same object as before hasn't changed. */
export interface Deal extends Omit<DealerMemory, 'lastDeal'> {
  /** The day of the deal. Undefined before the day's first deal. */
  dealtOn?: string;
  /** The places from the top down. */
  places: readonly Place[];
  /** Cards that wait, as they would be above what the person has seen. */
  waiting: readonly Place[];
  /** Whether a whole new deal waits. */
  isNewDealWaiting: boolean;
  errorInfo?: DealerErrorInfo;
}

/** Whether a card draws nothing, by loaded key. Cards that haven't been drawn are missing. */
export type BlankCards = ReadonlyMap<string, boolean>;

export const dayOf = (now: DateTime): string => now.toISODate() ?? '';

const open = ({ registeredKey, key, isBlank }: StoredPlace): Place => ({
  registeredKey,
  key,
  shows: isBlank ? 'nothing' : 'skeleton',
});

/** Begins with the last deal if it is from today, and otherwise without one. */
export function beginDeal({ lastDeal, ...memory }: DealerMemory, now: DateTime): Deal {
  const isOfToday = lastDeal.dealtOn === dayOf(now);
  return {
    ...memory,
    dealtOn: isOfToday ? lastDeal.dealtOn : undefined,
    places: isOfToday ? lastDeal.places.map(open) : [],
    waiting: [],
    isNewDealWaiting: false,
  };
}

/**
 * The order for the next start, with the waiting cards at its top. If a whole deal waits, the next
 * start makes it.
 */
export function toLastDeal(deal: Deal, blankCards: BlankCards): LastDeal {
  return {
    dealtOn: deal.isNewDealWaiting ? undefined : deal.dealtOn,
    places: [...deal.waiting, ...deal.places].map(({ registeredKey, key }) => ({
      registeredKey,
      key,
      isBlank: blankCards.get(key) || undefined,
    })),
  };
}
