import { isYoungerThan } from '../time/isYoungerThan';

interface Entry<Value> {
  value: Promise<Value>;
  /** Unset while the fetch is under way. */
  fetchedAt?: number;
}

/**
 * Keeps what `load` answers for a lifetime. Calls that miss together share one load, and a failure
 * isn't kept. Nor is what was asked for before `invalidate`, though its callers still get it.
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
