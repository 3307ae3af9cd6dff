// Listeners for changed conversations. This file runs at every start, and imports nothing.

function createListeners<News extends unknown[]>() {
  const listeners = new Set<(...news: News) => void>();
  return {
    add(listener: (...news: News) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(...news: News): void {
      for (const listener of listeners) listener(...news);
    },
  };
}

const updates = createListeners<[time: string]>();
const deletions = createListeners<[]>();

/**
 * Calls the listener with an ISO date-time when there may be new figures. Call the returned
 * function to stop.
 */
export const registerUIUpdateListener = updates.add;
export const tellUIUpdateListeners = updates.tell;

/** Calls the listener when any day's stored data may have been deleted. */
export const onToneDeletion = deletions.add;
export const tellOfToneDeletion = deletions.tell;
