import { describeError } from '#platform/utilities';

import { log } from './log';

/** A list of callbacks in which one that throws stops neither the others nor the caller. */
export function createListeners<Arguments extends unknown[] = []>(subject: string) {
  const entries = new Set<{ listener: (...args: Arguments) => void }>();

  function add(listener: (...args: Arguments) => void): () => void {
    const entry = { listener };
    entries.add(entry);
    return () => void entries.delete(entry);
  }

  function tell(...args: Arguments): void {
    // A copy, since a listener may add another, which is not meant this time.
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
