import type { MetricRecorder } from '#platform/metrics';

import type { LoadResult, SettledState } from './DataSilo';
import { ExpiringDataSiloCache } from './ExpiringDataSiloCache';

export type InvalidationMetrics = Pick<
  MetricRecorder<'markAsInvalidated' | 'queryInvalidated' | 'clearInvalidation'>,
  'decorate'
>;

const UNMEASURED: InvalidationMetrics = { decorate: () => (work) => work };

/**
 * Creates a silo's state for one person: the data, which of it is outdated, and which loads are
 * running. Loads are numbered as they begin, because answers arrive in any order and only those of
 * later loads are newer.
 */
export function createLedger<Data>({ decorate }: InvalidationMetrics = UNMEASURED) {
  const cache = new ExpiringDataSiloCache<SettledState<Data>>();
  /** The latest running load of each key. */
  const running = new Map<string, number>();
  /** The load that provided the data of each key. */
  const kept = new Map<string, number>();
  /** For each outdated key, the last load that began before the change. */
  const staleThrough = new Map<string, number>();
  /** The keys whose listeners have last got an error. */
  const failed = new Set<string>();
  let loads = 0;

  const isOutdated = (key: string, load: number) => load <= (staleThrough.get(key) ?? 0);
  const clearInvalidation = decorate('clearInvalidation')((key: string) =>
    staleThrough.delete(key),
  );

  /** Stores the result of a load, and answers whether it was newer than the present one. */
  function keep(key: string, load: number, result: LoadResult<Data>, state: SettledState<Data>) {
    if (result.type === 'Error' || load < (kept.get(key) ?? 0)) return false;
    kept.set(key, load);
    // An answer that has already expired still replaces an older one.
    cache.delete(key);
    cache.putData(key, state, result.expirationDate);
    if (staleThrough.has(key) && !isOutdated(key, load)) clearInvalidation(key);
    return true;
  }

  return {
    getCachedState: (key: string) => cache.getData(key),
    isStale: decorate('queryInvalidated')((key: string) => staleThrough.has(key)),
    markAsStale: decorate('markAsInvalidated')((key: string) => void staleThrough.set(key, loads)),

    isLoading: (key: string) => running.has(key),
    /** Whether a load is running that began after the last invalidation. */
    isLoadingFreshData: (key: string) => !isOutdated(key, running.get(key) ?? 0),

    /**
     * Begins a load. The returned function ends it, and answers whether its result decides the
     * key's state.
     */
    beginLoad(key: string) {
      loads += 1;
      const load = loads;
      running.set(key, load);

      return (result: LoadResult<Data>, state: SettledState<Data>): boolean => {
        const isKept = keep(key, load, result, state);
        const isLatest = running.get(key) === load;
        if (isLatest) running.delete(key);
        // Late data is more useful than the error of a later load.
        const hasLastWord = isLatest || (isKept && failed.has(key) && !running.has(key));
        if (hasLastWord && result.type === 'Error') failed.add(key);
        else if (hasLastWord) failed.delete(key);
        return hasLastWord;
      };
    },
  };
}
