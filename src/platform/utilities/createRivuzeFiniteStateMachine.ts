import { createCustomError } from './errors/createCustomError';

export const InvalidStateMachineTransitionError = createCustomError(
  'InvalidStateMachineTransitionError',
);

export interface StateMachineTransition<State extends string, Name extends string> {
  name: Name;
  from: State;
  to: State;
  /** Runs after the move. */
  callback?: () => void;
}

export interface StateMachineDefinition<State extends string, Name extends string> {
  initialState: State;
  transitions: readonly StateMachineTransition<State, Name>[];
}

export interface RivuzeFiniteStateMachine<State extends string, Name extends string> {
  currentState(): State;
  /** Throws `InvalidStateMachineTransitionError`, and stays, unless the name leads on from here. */
  makeTransition(name: Name): void;
}

/**
 * For states that lead to each other, and nothing more. What also has data, timers or effects is a
 * `createMachine` of `#platform/machine`.
 */
export function createRivuzeFiniteStateMachine<State extends string, Name extends string>({
  initialState,
  transitions,
}: StateMachineDefinition<State, Name>): RivuzeFiniteStateMachine<State, Name> {
  let state = initialState;

  return {
    currentState: () => state,

    makeTransition(name) {
      const transition = transitions.find((entry) => entry.name === name && entry.from === state);
      if (!transition) {
        throw new InvalidStateMachineTransitionError(`No transition "${name}" from "${state}".`);
      }
      state = transition.to;
      transition.callback?.();
    },
  };
}
