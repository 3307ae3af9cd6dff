import type { ListItem } from '#shopping-list/contract';
import { COMPLETED, localIdOf } from '#shopping-list/sdk';

/** A list by category, in the order in which their first items stand in it. */
export interface CategorizedListItems {
  /** What is checked off stands under "Completed", whatever its own category. */
  categorizedItems: ReadonlyMap<string, readonly ListItem[]>;
}

/** By an item's local id: whether an item that keeps its place stands among the completed ones. */
export type KeptPlaces = ReadonlyMap<string, boolean>;

export function categorize(items: readonly ListItem[], kept?: KeptPlaces): CategorizedListItems {
  const categorizedItems = new Map<string, ListItem[]>();
  for (const item of items) {
    const isAmongCompleted = kept?.get(localIdOf(item)) ?? item.completed;
    const category = isAmongCompleted ? COMPLETED : item.categoryValue;
    const known = categorizedItems.get(category);
    if (known) known.push(item);
    else categorizedItems.set(category, [item]);
  }
  return { categorizedItems };
}
