import type * as v from 'valibot';

import {
  AnswerDroppedError,
  createPersonMemory,
  createPersonRecord,
  UnreadableRecordError,
} from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

/** What one person's record holds: undefined before it was read, null when there is none. */
interface Held<Value> {
  value?: Value | null;
}

interface PersonStore<Value> {
  /** What this run has read or written last, without waiting for the phone's storage. */
  peek: () => Value | null | undefined;
  /** Rejects when nobody can tell, so that this is never taken for "none". */
  read: () => Promise<Value | null>;
  /** Makes the next value of the present one. Rejects when nothing was stored. */
  change: (getNext: (present: Value | null) => Value) => Promise<void>;
  /** For a deletion of data. */
  forget: () => void;
}

/**
 * A record about the current person that exists on this phone alone. Reading and writing take
 * turns, so that no change is lost. What can't be understood fails each read, until a change
 * begins anew.
 */
export function createPersonStore<Value>(
  name: string,
  schema: v.GenericSchema<unknown, Value>,
): PersonStore<Value> {
  const record = createPersonRecord(name, schema, { isOnlyCopy: true, rejectsUnreadable: true });
  // Changed in place: so another object means another person, or deleted data.
  const memory = createPersonMemory<Held<Value>>(() => ({}));
  const inTurn = createSerialQueue();

  /** Whoever is current when the turn comes, the answer is for who asked. */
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
