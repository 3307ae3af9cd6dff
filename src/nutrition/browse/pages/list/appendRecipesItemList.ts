/** The new items follow the others. One that is there already keeps its place. */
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
