import type { DateTime } from 'luxon';

import type { CardDates } from './filters';
import type { DealerErrorInfo } from './generateErrorInfo';

/** A card's place in the feed, which belongs to its registered key. */
export interface StoredPlace {
  registeredKey: string;
  /** The loaded card's. When the card comes again, it may have another. */
  key: string;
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

export const dayOf = (now: DateTime): string => now.toISODate() ?? '';

/** A start goes on with the order of the day. On another day it begins without one. */
export function beginDeal({ lastDeal, ...memory }: DealerMemory, now: DateTime): Deal {
  const isOfToday = lastDeal.dealtOn === dayOf(now);
  return {
    ...memory,
    dealtOn: isOfToday ? lastDeal.dealtOn : undefined,
    places: isOfToday ? lastDeal.places.map((place) => ({ ...place, shows: 'skeleton' })) : [],
    waiting: [],
    isNewDealWaiting: false,
  };
}

/** With the cards at its top that waited. A whole deal that waited is made by the next start. */
export function toLastDeal({ dealtOn, places, waiting, isNewDealWaiting }: Deal): LastDeal {
  return {
    dealtOn: isNewDealWaiting ? undefined : dealtOn,
    places: [...waiting, ...places].map(({ registeredKey, key }) => ({ registeredKey, key })),
  };
}
