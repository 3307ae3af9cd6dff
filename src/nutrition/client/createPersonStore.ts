import type * as v from 'valibot';

import {
  AnswerDroppedError,
  createPersonMemory,
  createPersonRecord,
  UnreadableRecordError,
} from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

/** The record of one person in memory: undefined before it was read, null when there is none. */
interface Held<Value> {
  value?: Value | null;
}

interface PersonStore<Value> {
  /** The value that this run has read or written last, without waiting for the phone's storage. */
  peek: () => Value | null | undefined;
  /** Reads the value. Rejects if that fails, so that a failure is never taken for "none". */
  read: () => Promise<Value | null>;
  /**
   * Replaces the value with one that is made from the present one. Rejects when nothing was stored.
   */
  change: (getNext: (present: Value | null) => Value) => Promise<void>;
  /** Clears the memory after a deletion of data. */
  forget: () => void;
}

/**
 * Creates a store for a record about the current person that exists only on this phone. Reading and
 * writing take turns, so that no change is lost. An unreadable record fails each read, until a
 * change begins anew.
 */
export function createPersonStore<Value>(
  name: string,
  schema: v.GenericSchema<unknown, Value>,
): PersonStore<Value> {
  const record = createPersonRecord(name, schema, { isOnlyCopy: true, rejectsUnreadable: true });
  // This object is changed in place, so a different one means another person or deleted data.
  const memory = createPersonMemory<Held<Value>>(() => ({}));
  const inTurn = createSerialQueue();

  /**
   * Runs an action for the person who was current at the time of the call. Rejects if somebody else
   * is by the time of its turn.
   */
  function forAsker<Result>(act: (held: Held<Value>) => Promise<Result>): Promise<Result> {
    const held = memory.get();
    return inTurn(async () => {
      if (memory.get() !== held) throw new AnswerDroppedError('The person has changed meanwhile.');
      return act(held);
    });
  }

  async function load(held: Held<Value>): Promise<Value | null> {
    if (held.value === undefined) held.value = await record.read();
    return held.value;
  }

  async function loadOrBeginAnew(held: Held<Value>): Promise<Value | null> {
    try {
      return await load(held);
    } catch (error) {
      if (error instanceof UnreadableRecordError) return null;
      throw error;
    }
  }

  return {
    peek: () => memory.get().value,
    read: () => forAsker(load),
    change: (getNext) =>
      forAsker(async (held) => {
        const next = getNext(await loadOrBeginAnew(held));
        await record.write(next);
        held.value = next;
      }),
    forget: memory.clear,
  };
}
