/*
 * Walks one machine from `silent` through `posed` to `done`, and checks that the name and the
 * present state together select a transition.
 */
import { expect, test } from 'vitest';

import {
  createRivuzeFiniteStateMachine,
  InvalidStateMachineTransitionError,
} from './createRivuzeFiniteStateMachine';

test('a name takes the entry of the present state, and is refused where it has none', () => {
  const statesSeenByCallback: string[] = [];
  // May refer to `machine` before its declaration, because it only runs during a later transition.
  // It records `silent`, the target, as the state changes before the callback.
  const callback = (): void => void statesSeenByCallback.push(machine.currentState());
  const machine = createRivuzeFiniteStateMachine({
    initialState: 'silent',
    transitions: [
      { name: 'detecting', from: 'posed', to: 'silent', callback },
      { name: 'detecting', from: 'silent', to: 'silent' },
      { name: 'advance', from: 'silent', to: 'posed' },
      { name: 'advance', from: 'posed', to: 'done' },
    ],
  });

  // The first entry with this name starts from `posed`, so it must be passed over here.
  machine.makeTransition('detecting');
  expect(statesSeenByCallback).toEqual([]);

  machine.makeTransition('advance');
  machine.makeTransition('detecting');
  expect(statesSeenByCallback).toEqual(['silent']);

  machine.makeTransition('advance');
  machine.makeTransition('advance');
  expect(() => machine.makeTransition('detecting')).toThrow(InvalidStateMachineTransitionError);
  expect(machine.currentState()).toBe('done');
});
