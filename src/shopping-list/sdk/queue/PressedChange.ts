import type { ListItem } from '#shopping-list/contract';

import type { AddedAmount } from './Press';

export type PressedChange =
  | { kind: 'add'; listId: string; value: string }
  /** An ingredient that is merged into an item of the list, or becomes a new one. */
  | { kind: 'amount'; listId: string; added: AddedAmount }
  | { kind: 'edit'; item: ListItem; value: string }
  | { kind: 'checkoff'; item: ListItem; completed: boolean }
  | { kind: 'delete'; item: ListItem }
  /** "I didn't say that." */
  | { kind: 'feedback'; item: ListItem };

/**
 * Where an added ingredient goes: the item into which it's merged, with that one's new text, or no
 * item and the text of a new one. It's asked for each ingredient, with all that isn't checked off,
 * and again when somebody else has changed the item before the service heard of it.
 */
export type MergeAmount = (
  added: AddedAmount,
  items: readonly ListItem[],
) => { item?: ListItem; value: string };

export interface QueueHooks {
  mergeAmount: MergeAmount;
  /**
   * Called with items that the service refuses: changes that were kept for later, or some of what
   * one press has added. They are undone, and no rejection says so.
   */
  onRefusedLater: (itemTexts: string[]) => void;
}
