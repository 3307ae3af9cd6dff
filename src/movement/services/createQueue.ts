/** A queue with a limited length: first in, first out. */
export function createQueue<Item>(maxSize: number) {
  const items: Item[] = [];
  return {
    /** Adds an item. Tells whether there was room. */
    enqueue(item: Item): boolean {
      if (items.length >= maxSize) return false;
      items.push(item);
      return true;
    },
    dequeue: (): Item | undefined => items.shift(),
    /** The items, with the oldest first. */
    items: (): readonly Item[] => items,
    clear(): void {
      items.length = 0;
    },
  };
}
