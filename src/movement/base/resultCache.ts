import { createPersonMemory, type PersonMemory } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { log } from './log';

/**
 * "Slow" makes a request each time. "Fast" gives the known result, and makes a request for the next
 * time.
 */
export type CacheStrategy = 'SlowAndCacheResult' | 'FastAndBackgroundUpdate';

const clearers: (() => void)[] = [];

/** Forgets all results. Part of a deletion of the person's movement data. */
export const forgetResults = (): void => clearers.forEach((clear) => clear());

/** Memory for the current person. It's also emptied when they delete their movement data. */
export function createMovementMemory<Value>(createEmpty: () => Value): PersonMemory<Value> {
  const memory = createPersonMemory(createEmpty);
  clearers.push(memory.clear);
  return memory;
}

/** Keeps the services' answers by key, for the current person and until the application ends. */
export function createResultCache<Value>() {
  const memory = createMovementMemory<ReadonlyMap<string, Value>>(() => new Map());
  /** The latest request for each key. Only its answer may be kept. */
  const latestAsks = new Map<string, object>();

  function ask(key: string, fetcher: () => Promise<Value>): Promise<Value> {
    const own = {};
    latestAsks.set(key, own);
    return memory.load(fetcher, (answer, kept) =>
      latestAsks.get(key) === own ? new Map(kept).set(key, answer) : kept,
    );
  }

  return {
    /**
     * Gives the value. Rejects if it had to wait for a request that has failed, or if the person
     * has changed meanwhile.
     */
    async getValue(key: string, strategy: CacheStrategy, fetcher: () => Promise<Value>) {
      const asked = ask(key, fetcher);
      const known = memory.get().get(key);
      if (strategy === 'SlowAndCacheResult' || known === undefined) return asked;

      asked.catch((error: unknown) => log.warn(`${key} stays as it was: ${describeError(error)}`));
      return known;
    },

    /** Deletes a value. Answers to earlier requests won't be kept either. */
    deleteValue(key: string): void {
      latestAsks.delete(key);
      const kept = new Map(memory.get());
      kept.delete(key);
      memory.set(kept);
    },
  };
}
