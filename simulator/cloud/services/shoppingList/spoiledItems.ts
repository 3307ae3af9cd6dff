/*
 * Withholds the texts of chosen items in what is described, while the stored items keep theirs.
 * Ids collect in simulated state, and descriptions look them up.
 */
import type { ListItem, ShoppingList } from '#shopping-list/contract';
import { simulatedState } from '#simulator/state';

const spoiled = simulatedState<readonly string[]>('cloud.shoppingList.spoiled', () => []);

/** From now on the service sends it without its text. */
export const spoilItem = ({ id }: ListItem) => spoiled.update((ids) => [...ids, id]);

/**
 * `JSON.stringify` leaves out undefined fields, so a spoiled item has no `value` at all.
 */
export const describeItem = (item: ListItem) =>
  spoiled.get().includes(item.id) ? { ...item, value: undefined } : item;

export const describeList = (list: ShoppingList) => ({
  ...list,
  listItems: list.listItems.map(describeItem),
});
