/** Whether a value is neither null nor undefined, for filtering lists. */
export function guardNotNull<Value>(value: Value): value is NonNullable<Value> {
  return value !== null && value !== undefined;
}

/** The same function under another name, which is used for GraphQL edges. */
export const ensureNonNull = guardNotNull;

/** Maps the list, and leaves out results that are null or undefined. */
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

/** The whole numbers from the start up to the end, without the end itself. */
export function range(start: number, end: number): number[] {
  return Array.from({ length: Math.max(0, end - start) }, (_, offset) => start + offset);
}
