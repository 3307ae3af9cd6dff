import { isYoungerThan, sleep } from '#platform/utilities';

import { createSliceMemory } from '../sliceMemory';
import { DaoRefreshMetrics, measureRefresh } from './freshness';
import { whenRestored } from './restoring';

interface ManagedDaoConfiguration<Value> {
  daoId: string;
  /** How long an answer counts as fresh. With 0, each refresh loads, and only the newest counts. */
  ttlMillis: number;
  /**
   * Loads the value. `isOutdated` means that nothing fresh is there, so that everything has to be
   * loaded again.
   */
  load: (callerId: string, isOutdated: boolean) => Promise<Value>;
  /** Puts the answer into the slice. */
  keep: (value: Value) => void;
  /** Gives a text for what the answer depends on. When it changes, the value is loaded again. */
  getDependencies?: () => string;
}

/** Loads one kind of the programs' data into the slice. */
export interface ManagedDao {
  /** Gives "WARM" while the slice's data is fresh. */
  getStatumCacheState: () => 'WARM' | 'COLD';
  /**
   * Loads the data unless it's fresh, or joins a running load. If the person changes meanwhile, the
   * answer is dropped.
   */
  refreshDataFromCloud: (callerId: string) => Promise<void>;
  /** Has the slice's data count as old, and drops a running load. */
  clearStatumCache: () => void;
  /** Loads as soon as the present data isn't fresh any longer, since the service has newer data. */
  catchUp: (callerId: string) => Promise<void>;
}

interface Memory {
  dependencies?: string;
  /** When the last answer was requested, in epoch milliseconds. */
  askedAt?: number;
  loadedAt?: number;
  running?: Promise<void>;
}

export function createManagedDao<Value>({
  daoId,
  ttlMillis,
  load,
  keep,
  getDependencies = () => '',
}: ManagedDaoConfiguration<Value>): ManagedDao {
  const getMemory = createSliceMemory<Memory>(() => ({}));
  const isWarm = ({ loadedAt }: Memory) =>
    loadedAt !== undefined && isYoungerThan(loadedAt, ttlMillis);

  function start(memory: Memory, callerId: string): Promise<void> {
    const askedAt = Date.now();
    const running: Promise<void> = load(callerId, !isWarm(memory))
      .then((value) => {
        // The person may have changed, or a newer request has replaced this one.
        if (getMemory() !== memory || memory.running !== running) return;
        keep(value);
        Object.assign(memory, { askedAt, loadedAt: Date.now() });
      })
      .finally(() => {
        if (memory.running === running) memory.running = undefined;
      });
    memory.running = running;
    return running;
  }

  async function refresh(callerId: string): Promise<void> {
    await whenRestored();
    const memory = getMemory();
    const dependencies = getDependencies();
    const isSame = memory.dependencies === dependencies;
    const method = `${daoId}.${callerId}`;

    const isLoaded = isSame && isWarm(memory);
    DaoRefreshMetrics.recordCounter(method, 'AlreadyLoaded', Number(isLoaded));
    if (isLoaded) return;

    const isLoading = isSame && ttlMillis > 0 && memory.running !== undefined;
    DaoRefreshMetrics.recordCounter(method, 'AlreadyLoading', Number(isLoading));
    if (isLoading) return memory.running;

    memory.dependencies = dependencies;
    return start(memory, callerId);
  }

  const getStatumCacheState = () => (isWarm(getMemory()) ? 'WARM' : 'COLD');
  const refreshDataFromCloud = (callerId: string) =>
    measureRefresh(daoId, callerId, getStatumCacheState(), () => refresh(callerId));

  return {
    refreshDataFromCloud,
    getStatumCacheState,

    clearStatumCache() {
      Object.assign(getMemory(), { loadedAt: undefined, running: undefined });
    },

    async catchUp(callerId) {
      const memory = getMemory();
      const changedAt = Date.now();
      await memory.running?.catch(() => {});
      const isKnown = () => memory.askedAt !== undefined && memory.askedAt >= changedAt;
      if (isWarm(memory) && !isKnown()) {
        await sleep((memory.loadedAt ?? 0) + ttlMillis - Date.now());
      }
      if (getMemory() !== memory || isKnown()) return;
      memory.loadedAt = undefined;
      await refreshDataFromCloud(callerId);
    },
  };
}
