import * as v from 'valibot';

import { createSerialQueue } from '../async/createSerialQueue';
import { isYoungerThan } from '../time/isYoungerThan';
import { readStoredJson } from './readStoredJson';
import { RivuzePersistentStorage } from './RivuzePersistentStorage';

/** Two calls at once would both find that the time has come. */
const queuesByKey = new Map<string, ReturnType<typeof createSerialQueue>>();

/**
 * The task, run at most once in an interval, across restarts too. A run is noted before it begins:
 * neither a failure nor a kill makes the task run twice.
 */
export function persistentDebounce(
  task: () => unknown,
  intervalMs: number,
  storageKey: string,
): () => Promise<void> {
  async function runIfDue() {
    const lastRun = await readStoredJson(storageKey, v.number());
    if (lastRun !== null && isYoungerThan(lastRun, intervalMs)) return;

    await RivuzePersistentStorage.setItem(storageKey, String(Date.now()));
    await task();
  }

  return () => {
    const inTurn = queuesByKey.get(storageKey) ?? createSerialQueue();
    queuesByKey.set(storageKey, inTurn);
    return inTurn(runIfDue);
  };
}
