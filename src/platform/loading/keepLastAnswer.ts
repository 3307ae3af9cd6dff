import * as v from 'valibot';

import { subscribe } from '#core/store';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';

interface LastAnswer<Value> {
  /** Of the record. */
  name: string;
  schema: v.GenericSchema<unknown, Value>;
  /** What the store holds: undefined as long as nobody knows. */
  get: () => Value | undefined;
  /** Puts into the store what was known last. */
  restore: (value: Value) => void;
}

/**
 * Keeps what a service has told the store, for the person's next start: pages show it at once, also
 * without a network. Whoever loads it waits for the returned function first, asks all the same, and
 * tells of a failure. So does a deletion before it empties the store, or the old value could follow.
 *
 *     const recallPlan = keepLastAnswer({
 *       name: 'plan',
 *       schema: Plan,
 *       get: () => getState().planDomain?.plan,
 *       restore: (plan) => dispatch(getActionCreators().setPlan(plan)),
 *     });
 */
export function keepLastAnswer<Value>(part: LastAnswer<Value>): () => Promise<void> {
  // Null when the store has forgotten it: null may be an answer, too.
  const record = createPersonRecord(part.name, v.nullable(v.object({ answer: part.schema })));
  const memory = createPersonMemory<{ recalling?: Promise<void> }>(() => ({}));
  let stopFollowing: (() => void) | undefined;

  async function recall(isCurrent: () => boolean): Promise<void> {
    const kept = await record.read();
    if (!isCurrent()) return;
    let known: Value | undefined;
    if (kept && part.get() === undefined) {
      part.restore(kept.answer);
      known = part.get();
    }

    const follow = () => {
      const value = part.get();
      if (!isCurrent() || value === known) return;
      known = value;
      void record.write(value === undefined ? null : { answer: value });
    };
    stopFollowing?.();
    stopFollowing = subscribe(follow);
    // What has come in meanwhile.
    follow();
  }

  return () => {
    const held = memory.get();
    return (held.recalling ??= recall(() => memory.get() === held));
  };
}
