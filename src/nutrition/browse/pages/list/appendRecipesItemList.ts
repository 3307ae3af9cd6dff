/** Adds new items to the end of a list. Known items keep their places. */
export function appendRecipesItemList<Item extends { key: string }>(
  currentItems: readonly Item[],
  newItems: readonly Item[],
): Item[] {
  const keys = new Set(currentItems.map(({ key }) => key));
  const added = newItems.filter(({ key }) => {
    const isNew = !keys.has(key);
    keys.add(key);
    return isNew;
  });
  return [...currentItems, ...added];
}
