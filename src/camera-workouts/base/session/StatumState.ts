import type { RAiwState } from '#camera-workouts/slice';

/** Follows the store for as long as the workout runs. To read or change it, take `#core/store`. */
export interface StatumState {
  /**
   * Tells each change of what is selected, and on the next turn what it is now. Without a comparison a
   * change is another identity. Returns the function that ends it.
   */
  subscribeWith<Value>(
    name: string,
    select: (state: RAiwState) => Value,
    handler: (value: Value, state: RAiwState) => void,
    hasChanged?: (previous: Value, next: Value) => boolean,
  ): () => void;
  clearAll(): void;
  dispose(): void;
}
