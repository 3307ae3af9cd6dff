import type { DateTime } from 'luxon';

import type { CardDates } from './filters';
import type { DealerErrorInfo } from './generateErrorInfo';

/** A card's place in the feed, which belongs to its registered key. */
export interface StoredPlace {
  registeredKey: string;
  /** The loaded card's. When the card comes again, it may have another. */
  key: string;
  /** The card drew nothing, so that a skeleton would only make the others jump. */
  isBlank?: boolean;
}

export interface Place extends StoredPlace {
  shows: 'card' | 'skeleton' | 'nothing';
}

/** What the next start of the same day shows. */
export interface LastDeal {
  /** Such as "2025-06-13". Nothing when a new deal is due. */
  dealtOn?: string;
  /** From the top. */
  places: readonly StoredPlace[];
}

/** What outlives a run. */
export interface DealerMemory {
  lastDeal: LastDeal;
  /** The static cards that have had their turn. */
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
  /** Nothing before the day's first deal. */
  dealtOn?: string;
  /** From the top. */
  places: readonly Place[];
  /** They would stand above what the person has seen. */
  waiting: readonly Place[];
  /** A whole new deal waits. */
  isNewDealWaiting: boolean;
  errorInfo?: DealerErrorInfo;
}

/** By loaded key, whether the card draws nothing. One that hasn't been drawn isn't there. */
export type BlankCards = ReadonlyMap<string, boolean>;

export const dayOf = (now: DateTime): string => now.toISODate() ?? '';

const open = ({ registeredKey, key, isBlank }: StoredPlace): Place => ({
  registeredKey,
  key,
  shows: isBlank ? 'nothing' : 'skeleton',
});

/** A start goes on with the order of the day. On another day it begins without one. */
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

/** With the cards at its top that waited. A whole deal that waited is made by the next start. */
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
