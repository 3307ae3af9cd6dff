// The items on the list, by their ingredients' names.

import { createPersonMemory } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import type { ListItem } from '#shopping-list/contract';

import type { ListIngredient } from './ListIngredient';
import { parseItem } from './listTexts';

interface StoredGroceryItem {
  parsedItem: ListIngredient;
  storedItem: ListItem;
}

/** Items by lower-cased name, in the order of the list. */
type GroceryListData = ReadonlyMap<string, readonly StoredGroceryItem[]>;

const groceryListDataMetricRecorder = createMetrics({
  serviceName: 'GroceryListDataMetrics',
  metrics: { getMatchingStoredItem: ['ExecutionTime', 'SuccessRate'] },
});

const store = createPersonMemory<{ items: readonly ListItem[]; groceryListData: GroceryListData }>(
  () => ({ items: [], groceryListData: new Map() }),
);

function indexByName(items: readonly ListItem[]): GroceryListData {
  const groceryListData = new Map<string, StoredGroceryItem[]>();
  for (const storedItem of items) {
    const parsedItem = parseItem(storedItem);
    const name = parsedItem.name.toLowerCase();
    const entries = groceryListData.get(name);
    if (entries) entries.push({ parsedItem, storedItem });
    else groceryListData.set(name, [{ parsedItem, storedItem }]);
  }
  return groceryListData;
}

/** Replaces what the store holds. The texts are read again only if an item has changed. */
export function storeListInMemory(items: readonly ListItem[]): void {
  const { items: known } = store.get();
  if (items.length === known.length && items.every((item, index) => item === known[index])) return;
  store.set({ items, groceryListData: indexByName(items) });
}

function otherNumbersOf(name: string): string[] {
  if (name.endsWith('es')) return [name.slice(0, -2)];
  return name.endsWith('s') ? [name.slice(0, -1)] : [`${name}s`, `${name}es`];
}

/** The entries under a lower-cased name, or under its singular or plural. */
export const getMatchingStoredItem = groceryListDataMetricRecorder.timedFunction(
  'getMatchingStoredItem',
)((name: string): readonly StoredGroceryItem[] | undefined => {
  const { groceryListData } = store.get();
  const found = [name, ...otherNumbersOf(name)].find((one) => groceryListData.has(one));
  return groceryListData.get(found ?? name);
});
