import type { ListItem } from '#shopping-list/contract';

import type { ListIngredient } from './ListIngredient';

export interface StoredGroceryItem {
  parsedItem: ListIngredient;
  storedItem: ListItem;
}

// Not built yet.

/** Replaces what the store holds with the items that aren't checked off. */
export function storeListInMemory(_items: readonly ListItem[]): void {}

export function addItemToMemoryStore(_item: ListItem): void {}

export function deleteItemFromMemoryStore(_item: ListItem): void {}

/** The entries under a lower-cased name, or under its singular or plural. */
export function getMatchingStoredItem(_name: string): readonly StoredGroceryItem[] | undefined {
  return undefined;
}
