import { useMemo, useSyncExternalStore } from 'react';

import { getSdkStore } from '#shopping-list/sdk';

import { categorize, type CategorizedListItems, type KeptPlaces } from './categorizedItems';
import { getShownList } from './defaultShoppingList';

/**
 * The default list as the person sees it, each change at once. None before `getItemsForDefaultList`
 * has read it. Items that haven't changed stay the same objects.
 */
export function useDefaultList(kept?: KeptPlaces): CategorizedListItems | undefined {
  const list = useSyncExternalStore(getSdkStore().subscribe, getShownList);
  return useMemo(() => list && categorize(list.listItems, kept), [list, kept]);
}
