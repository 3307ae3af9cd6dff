import type { ListItem } from '#shopping-list/contract';

import type { AddedAmount } from './Press';

/** One change to one item. What one press changes is kept together: all or none of it. */
export type PressedChange =
  | { kind: 'add'; listId: string; value: string; added?: AddedAmount }
  /** With `added`, the new text is what stood there and what was added to it. */
  | { kind: 'edit'; item: ListItem; value: string; added?: AddedAmount }
  | { kind: 'checkoff'; item: ListItem; completed: boolean }
  | { kind: 'delete'; item: ListItem };

export interface QueueHooks {
  /**
   * Adds an amount to a list: to the item that it can be merged into, with the item's new text, or
   * as a new one. Asked again when somebody else has changed or deleted that item meanwhile.
   */
  mergeAmount: (
    added: AddedAmount,
    items: readonly ListItem[],
  ) => { item?: ListItem; value: string };
  /** The service has refused for good what was kept for later. It's undone, and nobody waits. */
  onRefusedLater: (itemTexts: string[]) => void;
}
