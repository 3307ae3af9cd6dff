import { describeError } from '#platform/utilities';

import { homePageLog as log } from '../telemetry/logs';

const GATHERING_MS = 100;

/** Tells callbacks of a change. One that throws stops neither the others nor a domain's load. */
export function createNotices() {
  const callbacks = new Set<{ callback: () => void }>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function tellNow(): void {
    clearTimeout(timer);
    timer = undefined;

    for (const entry of Array.from(callbacks)) {
      try {
        if (callbacks.has(entry)) entry.callback();
      } catch (error) {
        log.error(`[PresentableDataManager] A callback failed: ${describeError(error)}`);
      }
    }
  }

  return {
    tellNow,

    /**
     * Sends one notice for all changes until then: a thousand batches must not be a thousand
     * redraws.
     */
    tellSoon(): void {
      timer ??= setTimeout(tellNow, GATHERING_MS);
    },

    add(callback: () => void): () => void {
      const entry = { callback };
      callbacks.add(entry);
      return () => void callbacks.delete(entry);
    },
  };
}
