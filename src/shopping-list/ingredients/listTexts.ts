import type { ListItem } from '#shopping-list/contract';

import type { ListIngredient } from './ListIngredient';

// Not built yet.

/** Reads a list item's text back. There's always an ingredient: at worst one piece of all of it. */
export function parseItem(item: Pick<ListItem, 'value'> | string): ListIngredient {
  return { name: typeof item === 'string' ? item : item.value, quantity: 1, unit: 'COUNT' };
}

export function formatIngredientListItem({ name }: ListIngredient): string {
  return name;
}
