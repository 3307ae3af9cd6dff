import type { ListItem } from '#shopping-list/contract';
import { COMPLETED } from '#shopping-list/sdk';

/** A list by category, in the order in which their first items stand in it. */
export interface CategorizedListItems {
  /** What is checked off stands under "Completed", whatever its own category. */
  categorizedItems: ReadonlyMap<string, readonly ListItem[]>;
}

export function categorize(items: readonly ListItem[]): CategorizedListItems {
  const categorizedItems = new Map<string, ListItem[]>();
  for (const item of items) {
    const category = item.completed ? COMPLETED : item.categoryValue;
    const known = categorizedItems.get(category);
    if (known) known.push(item);
    else categorizedItems.set(category, [item]);
  }
  return { categorizedItems };
}
