import { range } from '#platform/utilities';

/** Splits a list into parts of at most this size, in order. */
export function chunk<Item>(list: readonly Item[], size: number): Item[][] {
  if (!(size >= 1)) throw new RangeError(`A run can't have the size ${size}.`);
  const runs = range(0, Math.ceil(list.length / size));
  return runs.map((run) => list.slice(run * size, (run + 1) * size));
}

/** Groups items by a key. The keys are in the order in which they first appear. */
export function groupBy<Item, Key>(
  list: readonly Item[],
  keyOf: (item: Item) => Key,
): Map<Key, Item[]> {
  const groups = new Map<Key, Item[]>();
  for (const item of list) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}
