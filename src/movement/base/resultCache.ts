import { createPersonMemory, type PersonMemory } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { log } from './log';

/** "Slow" asks each time. "Fast" answers what is known, and asks for the next time. */
export type CacheStrategy = 'SlowAndCacheResult' | 'FastAndBackgroundUpdate';

const clearers: (() => void)[] = [];

/** For a deletion of the person's movement data. */
export const forgetResults = (): void => clearers.forEach((clear) => clear());

/** What is known of the current person. It also goes when they delete their movement data. */
export function createMovementMemory<Value>(createEmpty: () => Value): PersonMemory<Value> {
  const memory = createPersonMemory(createEmpty);
  clearers.push(memory.clear);
  return memory;
}

/** Answers of the services by their keys, for the current person and as long as the run lasts. */
export function createResultCache<Value>() {
  const memory = createMovementMemory<ReadonlyMap<string, Value>>(() => new Map());
  /** By key, the one that may still be kept. */
  const latestAsks = new Map<string, object>();

  function ask(key: string, fetcher: () => Promise<Value>): Promise<Value> {
    const own = {};
    latestAsks.set(key, own);
    return memory.load(fetcher, (answer, kept) =>
      latestAsks.get(key) === own ? new Map(kept).set(key, answer) : kept,
    );
  }

  return {
    /** Rejects if it had to wait for an answer and none came, or the person has changed meanwhile. */
    async getValue(key: string, strategy: CacheStrategy, fetcher: () => Promise<Value>) {
      const asked = ask(key, fetcher);
      const known = memory.get().get(key);
      if (strategy === 'SlowAndCacheResult' || known === undefined) return asked;

      asked.catch((error: unknown) => log.warn(`${key} stays as it was: ${describeError(error)}`));
      return known;
    },

    /** Nor is an answer kept that was asked for before. */
    deleteValue(key: string): void {
      latestAsks.delete(key);
      const kept = new Map(memory.get());
      kept.delete(key);
      memory.set(kept);
    },
  };
}
