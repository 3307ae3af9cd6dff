import type * as v from 'valibot';

import { subscribe } from '#core/store';
import { createPersonMemory } from '#platform/authentication';

import { createLastAnswers } from './createLastAnswers';

interface LastAnswer<Value> {
  /** Under which the phone keeps it. */
  name: string;
  schema: v.GenericSchema<unknown, Value>;
  /** What the store holds: undefined as long as nobody knows. */
  get: () => Value | undefined;
  /** Puts into the store what was known last. */
  restore: (value: Value) => void;
}

/**
 * `createLastAnswers` for a part of the store, which it follows: pages show it at the next start, also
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
  const answers = createLastAnswers(part.name, part.schema);
  const memory = createPersonMemory<{ recalling?: Promise<void> }>(() => ({}));
  let stopFollowing: (() => void) | undefined;

  async function recall(isCurrent: () => boolean): Promise<void> {
    const kept = await answers.open().recall();
    if (!isCurrent()) return;
    let known: Value | undefined;
    if (kept !== undefined && part.get() === undefined) {
      part.restore(kept);
      known = part.get();
    }

    const follow = () => {
      const value = part.get();
      if (!isCurrent() || value === known) return;
      known = value;
      void (value === undefined ? answers.forget() : answers.open().keep(value));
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
