/*
 * Joins a source, a ledger of data and load numbers for the current person, and an audience of
 * listeners into one cache. Demands, preloads, refreshes and invalidations all end up in `load`,
 * which asks the source, lets the ledger judge the answer and then tells the audience. The ledger
 * is replaced when the person changes or the cache is cleared, while the audience stays, so its
 * listeners can be served anew.
 */
import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { createLogger, monotonicNow } from '#platform/utilities';

import { createAudience } from './createAudience';
import { createLedger, type InvalidationMetrics } from './createLedger';
import type { DataListener, DataSilo, DataSiloSource, LoadResult, SettledState } from './DataSilo';
import { createRivuzeDataSourceError } from './sources';
import { useDataSilo } from './useDataSilo';

const LOADING = { type: 'Loading', data: null } as const;

function toState<Data>(result: LoadResult<Data>): SettledState<Data> {
  return result.type === 'Success'
    ? { type: 'Success', data: result.data }
    : { type: 'Error', data: null, error: result.error };
}

/**
 * Creates a cache for one kind of query. This costs nothing, so do it at module level. The name is
 * its tag in the log. The recorder measures invalidations.
 */
export function createDataSilo<Request, Data>(
  source: DataSiloSource<Request, Data>,
  name = 'DataSilo',
  invalidationMetrics?: InvalidationMetrics,
): DataSilo<Request, Data> {
  const memory = createPersonMemory(() => createLedger<Data>(invalidationMetrics));
  const audience = createAudience<Request, Data>(createLogger(name));
  const buildKey = (request: Request) => source.buildKey(request);
  let stopFollowingMemory: (() => void) | undefined;

  async function askSource(request: Request): Promise<LoadResult<Data>> {
    try {
      // The `await` is needed here: without it, a rejected promise would leave the `try` block
      // uncaught.
      return await source.loadData(request, { fetchPolicy: 'FromService' });
    } catch (failure) {
      return createRivuzeDataSourceError(failure);
    }
  }

  async function load(request: Request): Promise<SettledState<Data>> {
    const key = buildKey(request);
    const ledger = memory.get();
    // The load is registered before anyone is told, so a listener added during the announcement
    // finds it running and doesn't begin another.
    const endLoad = ledger.beginLoad(key);
    audience.tellAll(key, LOADING);

    const startedAt = monotonicNow();
    const result = await askSource(request);
    // A different ledger means that the memory was emptied during the load. The answer must then
    // reach neither the new cache nor the listeners.
    if (memory.get() !== ledger) {
      const dropped = new AnswerDroppedError('The silo was emptied while it loaded.');
      return toState(createRivuzeDataSourceError(dropped));
    }

    const state = toState(result);
    const hasLastWord = endLoad(result, state);
    const durationMilliseconds = monotonicNow() - startedAt;
    audience.report({ type: `Load${result.type}`, durationMilliseconds });
    if (hasLastWord) audience.tellAll(key, state);
    // The caller gets the answer of its own load, even if a later load decides what listeners
    // hear.
    return state;
  }

  /** Loads the key if a listener needs it, and answers whether one does. */
  function loadIfWanted(key: string): boolean {
    // Requests with the same key are equivalent, so the first one is enough for a single load.
    const demands = audience.demandsFor(key).slice(0, 1);
    for (const request of demands) void load(request);
    return demands.length > 0;
  }

  function startOver() {
    for (const key of audience.watchedKeys()) {
      // A load announces "Loading" itself, so only keys that are merely watched need to be told
      // here.
      if (!loadIfWanted(key)) audience.tellAll(key, LOADING);
    }
  }

  function addDataListener(request: Request, listener: DataListener<Data>, shouldLoad = true) {
    const key = buildKey(request);
    // The listener has to be added before `load` runs below, because it gets its first "Loading"
    // from that announcement.
    audience.add(key, listener, shouldLoad ? { request } : undefined);
    stopFollowingMemory ??= memory.onEmptied(startOver);

    const ledger = memory.get();
    const cached = ledger.getCachedState(key);
    // A listener that only watches gets even outdated data. One that needs data gets it only if it
    // isn't outdated, and otherwise joins a load begun since the last invalidation or begins one.
    if (!shouldLoad || (cached && !ledger.isStale(key))) {
      if (cached || ledger.isLoading(key)) audience.tellOne(listener, key, cached ?? LOADING);
    } else if (ledger.isLoadingFreshData(key)) {
      audience.report({ type: 'LoadInFlight' });
      audience.tellOne(listener, key, LOADING);
    } else {
      void load(request);
    }
  }

  function removeDataListener(request: Request, listener: DataListener<Data>) {
    audience.remove(buildKey(request), listener);
    // Without listeners there is nothing to reload, so the silo stops following the memory until
    // one is added again.
    if (audience.watchedKeys().length > 0) return;
    stopFollowingMemory?.();
    stopFollowingMemory = undefined;
  }

  const watchable = {
    buildKey,
    getFirstState: (key: string) => memory.get().getCachedState(key) ?? LOADING,
    addDataListener,
    removeDataListener,
  };

  return {
    use: function useRequest(request, shouldLoad = true) {
      return useDataSilo(request, watchable, shouldLoad);
    },
    getCachedData: (request) => memory.get().getCachedState(buildKey(request))?.data ?? null,
    addDataListener,
    removeDataListener,

    preload(request) {
      const key = buildKey(request);
      const ledger = memory.get();
      const isKnown = ledger.getCachedState(key) && !ledger.isStale(key);
      if (isKnown || ledger.isLoadingFreshData(key)) return;

      audience.report({ type: 'Preload' });
      void load(request);
    },

    refresh(request) {
      audience.report({ type: 'Refresh' });
      return load(request);
    },

    async invalidate(request) {
      const key = buildKey(request);
      // Marking comes first. After 3 loads it marks loads up to 3 as outdated, and the next one,
      // number 4, counts as fresh. In reverse order, load 4 would be outdated from the start.
      memory.get().markAsStale(key);
      loadIfWanted(key);
    },

    clearCache: memory.clear,
    addEventListener: audience.addEventListener,
  };
}
