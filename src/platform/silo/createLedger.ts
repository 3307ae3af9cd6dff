import type { MetricRecorder } from '#platform/metrics';

import type { LoadResult, SettledState } from './DataSilo';
import { ExpiringDataSiloCache } from './ExpiringDataSiloCache';

export type InvalidationMetrics = Pick<
  MetricRecorder<'markAsInvalidated' | 'queryInvalidated' | 'clearInvalidation'>,
  'decorate'
>;

const UNMEASURED: InvalidationMetrics = { decorate: () => (work) => work };

/**
 * What a silo knows of one person: the data, which of it is stale, and which loads run. Loads are
 * numbered as they begin, since answers come in any order and only a later one knows better.
 */
export function createLedger<Data>({ decorate }: InvalidationMetrics = UNMEASURED) {
  const cache = new ExpiringDataSiloCache<SettledState<Data>>();
  /** Of each key, the load that began last, while it runs. */
  const running = new Map<string, number>();
  /** Of each key, the load that brought its data. */
  const kept = new Map<string, number>();
  /** Of each stale key, the last load that began too early to know of the change. */
  const staleThrough = new Map<string, number>();
  /** The keys whose listeners have last heard of an error. */
  const failed = new Set<string>();
  let loads = 0;

  const isOutdated = (key: string, load: number) => load <= (staleThrough.get(key) ?? 0);
  const clearInvalidation = decorate('clearInvalidation')((key: string) =>
    staleThrough.delete(key),
  );

  /** Answers whether the load knew better than those before. */
  function keep(key: string, load: number, result: LoadResult<Data>, state: SettledState<Data>) {
    if (result.type === 'Error' || load < (kept.get(key) ?? 0)) return false;
    kept.set(key, load);
    // Also an answer that has expired on its way supersedes the one before.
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
    /** Whether a load runs that began after the last invalidation. */
    isLoadingFreshData: (key: string) => !isOutdated(key, running.get(key) ?? 0),

    /** Answers what ends the load. That tells whether it has the last word on the key's state. */
    beginLoad(key: string) {
      loads += 1;
      const load = loads;
      running.set(key, load);

      return (result: LoadResult<Data>, state: SettledState<Data>): boolean => {
        const isKept = keep(key, load, result, state);
        const isLatest = running.get(key) === load;
        if (isLatest) running.delete(key);
        // Data that comes late is worth more than the error of a load that began after it.
        const hasLastWord = isLatest || (isKept && failed.has(key) && !running.has(key));
        if (hasLastWord && result.type === 'Error') failed.add(key);
        else if (hasLastWord) failed.delete(key);
        return hasLastWord;
      };
    },
  };
}
