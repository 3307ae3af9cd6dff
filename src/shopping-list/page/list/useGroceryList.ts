import { useEffect, useMemo } from 'react';

import { nutritionDomainMetricsRecorder as metrics } from '#nutrition/base';
import { useAsyncLoader, useReturn } from '#platform/loading';
import { type CategorizedListItems, defaultShoppingList, useDefaultList } from '#shopping-list';
import type { ListItem } from '#shopping-list/contract';
import type { ShoppingListStringKey } from '#shopping-list/strings';

import { showFailure } from './showFailure';
import { useKeptPlaces } from './useKeptPlaces';
import { useReloadTimer } from './useReloadTimer';

const PAGE_LOAD = 'NutritionGroceryListPageLoad';
const DELETE_ALL = 'NutritionGroceryListDeleteAll';

const load = (): Promise<CategorizedListItems | undefined> =>
  defaultShoppingList.getItemsForDefaultList();

/** Each function tells whether its change went through. If not, the person has been told why. */
export interface GroceryListChanges {
  addItem: (text: string) => Promise<boolean>;
  editItem: (item: ListItem, text: string) => Promise<boolean>;
  checkOffItem: (item: ListItem, isCheckedOff: boolean) => Promise<boolean>;
  deleteItem: (item: ListItem) => Promise<boolean>;
  deleteAllItems: () => Promise<boolean>;
}

function createChanges(
  reloadSoon: () => void,
  keepPlace: (item: ListItem) => void,
): GroceryListChanges {
  async function run(change: Promise<unknown>, failure: ShoppingListStringKey): Promise<boolean> {
    try {
      await change;
      return true;
    } catch (error) {
      showFailure(error, failure);
      return false;
    } finally {
      reloadSoon();
    }
  }

  const list = defaultShoppingList;
  return {
    addItem: (text) => run(list.addItem(text), 'grocery_list_add_failed'),
    editItem: (item, text) => run(list.editItem(item, text), 'grocery_list_edit_failed'),
    checkOffItem(item, isCheckedOff) {
      keepPlace(item);
      return run(list.checkOffItem(item, isCheckedOff), 'grocery_list_edit_failed');
    },
    deleteItem: (item) => run(list.deleteItem(item), 'grocery_list_delete_failed'),
    async deleteAllItems() {
      metrics.startLatencyTimer(DELETE_ALL);
      const isDone = await run(list.deleteAllItems(), 'grocery_list_delete_all_failed');
      if (isDone) metrics.stopTimerAndRecordForegroundOnlyLatency(DELETE_ALL);
      else metrics.clearLatencyStartEvent(DELETE_ALL);
      return isDone;
    },
  };
}

/** The person's list as they have changed it, and all that they can do with it. */
export function useGroceryList() {
  // A list that is known shows at once, and stays when it can't be read again.
  const { kept, keepPlace } = useKeptPlaces();
  const list = useDefaultList(kept);
  const { error, reload, reloadWithoutSpinner } = useAsyncLoader(load);
  const reloadSoon = useReloadTimer(reloadWithoutSpinner);
  const changes = useMemo(() => createChanges(reloadSoon, keepPlace), [reloadSoon, keepPlace]);
  // Others change the list too, so it's read again when the person comes back.
  useReturn(reloadWithoutSpinner);

  useEffect(() => {
    metrics.clearLatencyStartEvent(PAGE_LOAD);
    metrics.startLatencyTimer(PAGE_LOAD);
    return () => metrics.clearLatencyStartEvent(PAGE_LOAD);
  }, []);
  const isLoaded = list !== undefined;
  useEffect(() => {
    if (isLoaded) metrics.stopTimerAndRecordForegroundOnlyLatency(PAGE_LOAD);
  }, [isLoaded]);

  return { list, error, reload, changes };
}
