import { useMemo, useSyncExternalStore } from 'react';

import type { ShoppingList } from '#shopping-list/contract';
import { getSdkStore } from '#shopping-list/sdk';

import { categorize, type CategorizedListItems } from './categorizedItems';
import { findDefaultListId } from './defaultShoppingList';

function getShownList(): ShoppingList | undefined {
  const { allLists } = getSdkStore().getState().list;
  return allLists.get(findDefaultListId(allLists) ?? '');
}

/**
 * The default list as the person sees it, each change at once. None before `getItemsForDefaultList`
 * has read it. Items that haven't changed stay the same objects.
 */
export function useDefaultList(): CategorizedListItems | undefined {
  const list = useSyncExternalStore(getSdkStore().subscribe, getShownList);
  return useMemo(() => list && categorize(list.listItems), [list]);
}
