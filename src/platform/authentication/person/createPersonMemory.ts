import { createCustomError } from '#platform/utilities';

import { createListeners } from '../createListeners';
import { countPersonChanges, subscribeToPersonChange } from './personChange';

/** The memory was cleared before the answer arrived, so the answer may be somebody else's. */
export const AnswerDroppedError = createCustomError<string>('AnswerDroppedError');

export interface PersonMemory<Value> {
  get: () => Value;
  /** Sets a known value. Values that have to be loaded come through `load`. */
  set: (value: Value) => void;
  /**
   * Loads an answer, lets `keep` add it to the value, and resolves with the answer. If the memory
   * was cleared meanwhile, nothing is kept and it rejects with `AnswerDroppedError`.
   */
  load: <Answer>(
    ask: () => Promise<Answer>,
    keep: (answer: Answer, value: Value) => Value,
  ) => Promise<Answer>;
  /** Clears the memory as a change of person does, for a deletion of data. */
  clear: () => void;
  /**
   * Calls the listener each time the memory has been cleared. Returns a function that stops this.
   */
  onEmptied: (listener: () => void) => () => void;
}

/**
 * Creates a memory for a value that belongs to the current person. When the person changes, it is
 * empty again.
 */
export function createPersonMemory<Value>(createEmpty: () => Value): PersonMemory<Value> {
  const clearListeners = createListeners('an emptied memory');
  let held: { value: Value; personChanges: number } | undefined;

  // The person is checked on each use and not by a listener, so that no other listener can come too
  // early.
  function current() {
    const personChanges = countPersonChanges();
    if (held?.personChanges !== personChanges) held = { value: createEmpty(), personChanges };
    return held;
  }

  return {
    get: () => current().value,

    set(value) {
      current().value = value;
    },

    async load(ask, keep) {
      const askedFor = current();
      const answer = await ask();
      if (current() !== askedFor) {
        throw new AnswerDroppedError('The answer came after the memory was emptied.');
      }
      askedFor.value = keep(answer, askedFor.value);
      return answer;
    },

    clear() {
      held = undefined;
      clearListeners.tell();
    },

    onEmptied(listener) {
      const removers = [clearListeners.add(listener), subscribeToPersonChange(listener)];
      return () => removers.forEach((remove) => remove());
    },
  };
}
