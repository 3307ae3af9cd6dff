/** The simulator sorts before the application starts, which brings this function itself. */
Object.defineProperty(Array.prototype, 'toSorted', {
  configurable: true,
  value<Item>(this: Item[], compare?: (one: Item, other: Item) => number): Item[] {
    return this.slice().sort(compare);
  },
});

/** Removes the function again, so that the application would miss it here as on a phone. */
export function removeToSorted(): void {
  Reflect.deleteProperty(Array.prototype, 'toSorted');
}
