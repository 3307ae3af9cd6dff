import type { MissingCardState } from '#home/contract';

import type { Table } from './filters';

/** What a deal follows. */
export interface DealInputs extends Pick<Table, 'cards' | 'configuration' | 'impressions' | 'now'> {
  /** By registered key: what is known of a card that isn't among `cards`. */
  findMissingState: (registeredKey: string) => MissingCardState;
  /** The cards that have been on the screen since the start, however briefly. */
  seen: ReadonlySet<string>;
  /** The day's first cards are still coming: nobody is to be greeted with an update. */
  isFirstLoad?: boolean;
}
