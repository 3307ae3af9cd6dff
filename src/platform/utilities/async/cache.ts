import { isYoungerThan } from '../time/isYoungerThan';

interface Entry<Value> {
  value: Promise<Value>;
  /** When the value was loaded. Undefined during the load. */
  fetchedAt?: number;
}

/**
 * Caches the answer of `load` for a while. Simultaneous calls share one load, and failures aren't
 * cached. Answers that were requested before `invalidate` aren't either, but their callers still
 * get them.
 */
export function cache<Value>(
  load: () => Promise<Value>,
  lifetimeMs: number,
): [get: () => Promise<Value>, invalidate: () => void] {
  let kept: Entry<Value> | undefined;

  async function get(): Promise<Value> {
    if (kept && (kept.fetchedAt === undefined || isYoungerThan(kept.fetchedAt, lifetimeMs))) {
      return kept.value;
    }

    const entry: Entry<Value> = { value: load() };
    kept = entry;
    try {
      const value = await entry.value;
      entry.fetchedAt = Date.now();
      return value;
    } catch (error) {
      if (kept === entry) kept = undefined;
      throw error;
    }
  }

  function invalidate() {
    kept = undefined;
  }

  return [get, invalidate];
}
