/** First in, first out, and never longer than this. */
export function createQueue<Item>(maxSize: number) {
  const items: Item[] = [];
  return {
    /** Answers whether there was room. */
    enqueue(item: Item): boolean {
      if (items.length >= maxSize) return false;
      items.push(item);
      return true;
    },
    dequeue: (): Item | undefined => items.shift(),
    /** The oldest first. */
    items: (): readonly Item[] => items,
    clear(): void {
      items.length = 0;
    },
  };
}
