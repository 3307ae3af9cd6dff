import { createCustomError } from './errors/createCustomError';

export const InvalidStateMachineTransitionError = createCustomError(
  'InvalidStateMachineTransitionError',
);

export interface StateMachineTransition<State extends string, Name extends string> {
  name: Name;
  from: State;
  to: State;
  /** Called after the transition. */
  callback?: () => void;
}

export interface StateMachineDefinition<State extends string, Name extends string> {
  initialState: State;
  transitions: readonly StateMachineTransition<State, Name>[];
}

export interface RivuzeFiniteStateMachine<State extends string, Name extends string> {
  currentState(): State;
  /**
   * Changes the state. Throws `InvalidStateMachineTransitionError` if the present state has no such
   * transition.
   */
  makeTransition(name: Name): void;
}

/**
 * A state machine with states and transitions only. For data, timers or effects, use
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
