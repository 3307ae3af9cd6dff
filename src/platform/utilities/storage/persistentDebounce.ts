import * as v from 'valibot';

import { createSerialQueue } from '../async/createSerialQueue';
import { isYoungerThan } from '../time/isYoungerThan';
import { readStoredJson } from './readStoredJson';
import { RivuzePersistentStorage } from './RivuzePersistentStorage';

/** The queues of each key. Without them, two simultaneous calls would both run the task. */
const queuesByKey = new Map<string, ReturnType<typeof createSerialQueue>>();

/**
 * Runs a task at most once in an interval, even across restarts. A run is stored before it begins,
 * so neither a failure nor a kill makes the task run twice.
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
