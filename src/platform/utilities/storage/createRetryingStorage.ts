import { BehaviorSubject } from 'rxjs';

import { createSerialQueue } from '../async/createSerialQueue';
import { describeError } from '../errors/describeError';
import { createLogger } from '../phone/Log';
import { ONE_MINUTE_MS } from '../time/timeConstants';
import { RivuzePersistentStorage } from './RivuzePersistentStorage';

const log = createLogger('RivuzePersistentStorage');

const orNull = (text: string | null | undefined) => text || null;

/**
 * Creates a storage for data that exists nowhere else. If the phone can't write it, for example
 * because it's full, it stays in memory, where it can be read, and is tried again. All waiting
 * changes are one write, so that a kill before that leaves an earlier state, and never a part of
 * one. An empty text counts as none.
 */
export function createRetryingStorage() {
  /** The latest unwritten texts by key. Null means that one has to be deleted. */
  const unwritten = new Map<string, string | null>();
  const isBehind = new BehaviorSubject(false);
  const inTurn = createSerialQueue();
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  async function writeAll(): Promise<void> {
    const changes = [...unwritten];
    const removed = changes.flatMap(([key, text]) => (text === null ? [key] : []));
    if (removed.length < changes.length) {
      const texts = changes.map(([key, text]) => [key, text ?? ''] as const);
      await RivuzePersistentStorage.multiSet(Object.fromEntries(texts));
    }
    if (removed.length > 0) await RivuzePersistentStorage.multiRemove(removed);

    for (const [key, text] of changes) if (unwritten.get(key) === text) unwritten.delete(key);
  }

  async function tryToWrite(): Promise<void> {
    clearTimeout(nextTry);
    try {
      await writeAll();
      isBehind.next(false);
    } catch (error) {
      log.warn(`What can't be written stays in memory: ${describeError(error)}`);
      isBehind.next(true);
      nextTry = setTimeout(() => void inTurn(tryToWrite), ONE_MINUTE_MS);
    }
  }

  function change(changes: Record<string, string | null>): Promise<void> {
    for (const [key, text] of Object.entries(changes)) unwritten.set(key, text);
    return inTurn(tryToWrite);
  }

  return {
    /** Whether some changes are only in memory. */
    isBehind,

    async getItem(key: string): Promise<string | null> {
      const text = unwritten.get(key);
      return orNull(text === undefined ? await RivuzePersistentStorage.getItem(key) : text);
    },
    async multiGet(keys: string[]): Promise<Record<string, string | null>> {
      // This copy is made first, because the changes may be written during the read.
      const newest = new Map(unwritten);
      const stored = await RivuzePersistentStorage.multiGet(keys);
      const textOf = (key: string) => orNull(newest.has(key) ? newest.get(key) : stored[key]);
      return Object.fromEntries(keys.map((key) => [key, textOf(key)]));
    },

    // These functions never reject.
    setItem: (key: string, text: string) => change({ [key]: text }),
    removeItem: (key: string) => change({ [key]: null }),
    multiSet: (texts: Record<string, string>) => change(texts),
    multiRemove: (keys: string[]) => change(Object.fromEntries(keys.map((key) => [key, null]))),
  };
}
