import { describeError } from '#platform/utilities';

import { log } from './log';

/** Creates a list of callbacks. If one throws, the others and the caller still continue. */
export function createListeners<Arguments extends unknown[] = []>(subject: string) {
  const entries = new Set<{ listener: (...args: Arguments) => void }>();

  function add(listener: (...args: Arguments) => void): () => void {
    const entry = { listener };
    entries.add(entry);
    return () => void entries.delete(entry);
  }

  function tell(...args: Arguments): void {
    // This loops over a copy, because a listener may add another, which shouldn't be called yet.
    for (const entry of Array.from(entries)) {
      try {
        if (entries.has(entry)) entry.listener(...args);
      } catch (error) {
        log.error(`A listener to ${subject} failed: ${describeError(error)}`);
      }
    }
  }

  return { add, tell };
}
