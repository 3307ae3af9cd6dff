/** A browser has a new element at once. */
export function whenDrawn(work: () => void): () => void {
  work();
  return () => {};
}
