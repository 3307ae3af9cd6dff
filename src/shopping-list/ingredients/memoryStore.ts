// What stands on a list, by its ingredients' names.

import { createMetrics } from '#platform/metrics';
import type { ListItem } from '#shopping-list/contract';

import type { ListIngredient } from './ListIngredient';
import { parseItem } from './listTexts';

interface StoredGroceryItem {
  parsedItem: ListIngredient;
  storedItem: ListItem;
}

/** By lower-cased name, in the order of the list. */
type GroceryListData = ReadonlyMap<string, readonly StoredGroceryItem[]>;

const groceryListDataMetricRecorder = createMetrics({
  serviceName: 'GroceryListDataMetrics',
  metrics: { getMatchingStoredItem: ['ExecutionTime', 'SuccessRate'] },
});

/** An item that hasn't changed is the same object, and isn't read again. */
const parsedItems = new WeakMap<ListItem, ListIngredient>();

function parseOnce(item: ListItem): ListIngredient {
  const parsedItem = parsedItems.get(item) ?? parseItem(item);
  parsedItems.set(item, parsedItem);
  return parsedItem;
}

export function storeListInMemory(items: readonly ListItem[]): GroceryListData {
  const groceryListData = new Map<string, StoredGroceryItem[]>();
  for (const storedItem of items) {
    const parsedItem = parseOnce(storedItem);
    const name = parsedItem.name.toLowerCase();
    const entries = groceryListData.get(name);
    if (entries) entries.push({ parsedItem, storedItem });
    else groceryListData.set(name, [{ parsedItem, storedItem }]);
  }
  return groceryListData;
}

function otherNumbersOf(name: string): string[] {
  if (name.endsWith('es')) return [name.slice(0, -2)];
  return name.endsWith('s') ? [name.slice(0, -1)] : [`${name}s`, `${name}es`];
}

/** The entries under a lower-cased name, or under its singular or plural. */
export const getMatchingStoredItem = groceryListDataMetricRecorder.timedFunction(
  'getMatchingStoredItem',
)((groceryListData: GroceryListData, name: string) =>
  [name, ...otherNumbersOf(name)]
    .map((one) => groceryListData.get(one))
    .find((entries) => entries !== undefined),
);
