/** For filtering lists: true unless the value is null or absent. */
export function guardNotNull<Value>(value: Value): value is NonNullable<Value> {
  return value !== null && value !== undefined;
}

/** The same test, by the name it has where GraphQL edges are filtered. */
export const ensureNonNull = guardNotNull;

/** Maps the list, and leaves out the results that are null or absent. */
export function filterMap<Item, Result>(
  list: readonly Item[],
  map: (item: Item, index: number) => Result,
): NonNullable<Result>[] {
  return list.map(map).filter(guardNotNull);
}

export function flatMap<Item, Result>(
  list: readonly Item[],
  map: (item: Item, index: number) => readonly Result[],
): Result[] {
  return list.flatMap(map);
}

/** The whole numbers from the start up to the end, which isn't among them. */
export function range(start: number, end: number): number[] {
  return Array.from({ length: Math.max(0, end - start) }, (_, offset) => start + offset);
}
