import type { ListItem } from '#shopping-list/contract';

import { consolidateItems, ingredientsCanConsolidate } from './consolidation';
import type { ListIngredient } from './ListIngredient';
import { formatIngredientListItem } from './listTexts';
import { getMatchingStoredItem, storeListInMemory } from './memoryStore';
import { convertItemUpToLargestUnit } from './units';

/**
 * Adds an ingredient to the first item of its kind, or makes a new item. Gives the item's new text.
 */
export function mergeAmount(
  added: ListIngredient,
  items: readonly ListItem[],
): { item?: ListItem; value: string } {
  storeListInMemory(items);
  const entry = getMatchingStoredItem(added.name.toLowerCase())?.find(({ parsedItem }) =>
    ingredientsCanConsolidate(parsedItem, added),
  );
  const whole = entry ? consolidateItems(added, entry.parsedItem) : added;
  return {
    item: entry?.storedItem,
    value: formatIngredientListItem(convertItemUpToLargestUnit(whole)),
  };
}
