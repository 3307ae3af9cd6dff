import type * as v from 'valibot';

import { subscribe } from '#core/store';
import { createPersonMemory } from '#platform/authentication';

import { createLastAnswers } from './createLastAnswers';

interface LastAnswer<Value> {
  /** The name under which the phone stores the value. */
  name: string;
  schema: v.GenericSchema<unknown, Value>;
  /** Reads the value from the store. Undefined as long as it isn't known. */
  get: () => Value | undefined;
  /** Puts the last known value into the store. */
  restore: (value: Value) => void;
}

/**
 * Stores a part of the store on the phone, with `createLastAnswers`. Pages then show it at the next
 * start, even without a network. Code that loads this part has to wait for the returned function
 * first, then still send its request, and report a failure. A deletion also has to wait for it
 * before it clears the store, because the old value could follow.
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
    // This stores a value that has arrived meanwhile.
    follow();
  }

  return () => {
    const held = memory.get();
    return (held.recalling ??= recall(() => memory.get() === held));
  };
}
