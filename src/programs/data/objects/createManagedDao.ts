import { isYoungerThan, sleep } from '#platform/utilities';

import { createSliceMemory } from '../sliceMemory';
import { DaoRefreshMetrics, measureRefresh } from './freshness';
import { whenRestored } from './restoring';

interface ManagedDaoConfiguration<Value> {
  daoId: string;
  /** How long an answer counts as fresh. 0: each refresh loads, and only the newest counts. */
  ttlMillis: number;
  /** `isOutdated`: nothing fresh is held, so that all has to be loaded anew. */
  load: (callerId: string, isOutdated: boolean) => Promise<Value>;
  /** Puts the answer into the slice. */
  keep: (value: Value) => void;
  /** What the answer depends on. With another text, it's loaded again. */
  getDependencies?: () => string;
}

/** Loads one kind of the programs' data into the slice. */
export interface ManagedDao {
  /** "WARM" while what the slice holds is fresh. */
  getStatumCacheState: () => 'WARM' | 'COLD';
  /**
   * Does nothing while that is fresh, and joins a load under way. What comes after the person has
   * changed is dropped.
   */
  refreshDataFromCloud: (callerId: string) => Promise<void>;
  /** What the slice holds counts as old, and what is on its way is dropped. */
  clearStatumCache: () => void;
  /** The service knows more by now: loads as soon as what is held isn't fresh any longer. */
  catchUp: (callerId: string) => Promise<void>;
}

interface Memory {
  dependencies?: string;
  /** When the last answer was asked for, in epoch milliseconds. */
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
        // Somebody else's by now, or a newer question has taken its place.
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
