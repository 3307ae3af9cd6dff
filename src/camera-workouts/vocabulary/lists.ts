export function listPickRandom<Item>(list: readonly Item[]): Item | undefined {
  return list[Math.floor(Math.random() * list.length)];
}

export function listRandomize<Item>(list: readonly Item[]): Item[] {
  return list
    .map((item) => ({ item, order: Math.random() }))
    .toSorted((one, other) => one.order - other.order)
    .map(({ item }) => item);
}

/** Different ones, and fewer when there are no more. */
export function listSample<Item>(list: readonly Item[], count: number): Item[] {
  return listRandomize(list).slice(0, count);
}

/** The last part holds what is left. */
export function listSplit<Item>(list: readonly Item[], size: number): Item[][] {
  return Array.from({ length: Math.ceil(list.length / size) }, (_, index) =>
    list.slice(index * size, (index + 1) * size),
  );
}
