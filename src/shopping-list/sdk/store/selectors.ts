/*
 * Reads the lists from the SDK's state. The current list is looked up by its id on each call, so
 * it can't differ from the entry in `allLists`.
 */
import type { AllLists, ListItem, ShoppingList } from '#shopping-list/contract';

import type { SdkState } from './state';

/**
 * Shared, so that a missing list gives the same reference each time and a comparison by identity
 * sees no change.
 */
const NO_ITEMS: readonly ListItem[] = [];

export const allListsSelector = ({ list }: SdkState): AllLists => list.allLists;

export const currentListIdSelector = ({ list }: SdkState): string | undefined => list.currentListId;

export const currentListSelector = (state: SdkState): ShoppingList | null =>
  allListsSelector(state).get(currentListIdSelector(state) ?? '') ?? null;

export const currentListItemsSelector = (state: SdkState): readonly ListItem[] =>
  currentListSelector(state)?.listItems ?? NO_ITEMS;
