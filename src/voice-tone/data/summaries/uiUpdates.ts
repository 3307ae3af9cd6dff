// Who has to hear that conversations have changed. It runs at every start, and imports nothing.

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

/** Tells when there may be new figures, as an ISO date-time, until the result is called. */
export const registerUIUpdateListener = updates.add;
export const tellUIUpdateListeners = updates.tell;

/** Whatever anybody holds of a day may have been deleted. */
export const onToneDeletion = deletions.add;
export const tellOfToneDeletion = deletions.tell;
