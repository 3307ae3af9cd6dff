import type { MissingCardState } from '#home/contract';

import type { Table } from './filters';

/** What a deal depends on. */
export interface DealInputs extends Pick<Table, 'cards' | 'configuration' | 'impressions' | 'now'> {
  /** Tells what is known of a card that isn't among `cards`, by its registered key. */
  findMissingState: (registeredKey: string) => MissingCardState;
  /** The cards that have been on the screen since the start, however briefly. */
  seen: ReadonlySet<string>;
  /**
   * Whether the day's first cards are still coming. Nobody should be greeted with an update then.
   */
  isFirstLoad?: boolean;
}
