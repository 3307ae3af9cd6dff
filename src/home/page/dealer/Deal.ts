import type { CardDates } from './filters';
import type { DealerErrorInfo } from './generateErrorInfo';

/** What outlives a run. */
export interface DealerMemory {
  /** The cards that showed, from the top. */
  order: readonly string[];
  /** The static cards that have had their turn. */
  history: ReadonlySet<string>;
  firstDealt: CardDates;
}

export const EMPTY_MEMORY: DealerMemory = { order: [], history: new Set(), firstDealt: new Map() };

/** The feed's order at one moment. A field that is the same object as before hasn't changed. */
export interface Deal extends DealerMemory {
  /** The cards of the last run's order that haven't been placed. Empty once the deal is closed. */
  cachedKeys: readonly string[];
  /** They came after the deal was closed, and wait behind the pill. */
  waiting: readonly string[];
  /** Set once all is loaded and dealt: the cards that had their chance, dealt or not. */
  closedOver?: ReadonlySet<string>;
  errorInfo?: DealerErrorInfo;
}

export function beginDeal(memory: DealerMemory): Deal {
  return { ...memory, order: [], cachedKeys: memory.order, waiting: [] };
}
