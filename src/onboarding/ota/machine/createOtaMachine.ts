import { createRivuzeFiniteStateMachine, describeError } from '#platform/utilities';

import { log, recordTransition } from '../telemetry';
import type { EntryTimes } from './otaRules';
import { isOtaErrorState, otaTransitions, type OtaEvent, type OtaState } from './otaTransitions';

export type OtaStateListener = (previous: OtaState, current: OtaState) => void;

export type OtaMachine = ReturnType<typeof createOtaMachine>;

/** Creates the machine for updates. It records errors, times, logs and metrics. */
export function createOtaMachine(onAttempt: OtaStateListener) {
  const table = createRivuzeFiniteStateMachine<OtaState, OtaEvent>({
    initialState: 'otaStateMachineCreatedState',
    transitions: otaTransitions,
  });
  const enteredAt: EntryTimes = {};
  let errorCount = 0;
  let moves = 0;

  function move(event: OtaEvent) {
    table.makeTransition(event);
    const state = table.currentState();
    moves += 1;
    if (isOtaErrorState(state)) errorCount += 1;
    enteredAt[state] = Date.now();
    recordTransition(event, state, enteredAt);
  }

  return {
    state: () => table.currentState(),
    errorCount: () => errorCount,
    enteredAt: (): Readonly<EntryTimes> => enteredAt,

    /** Sends an event. If the present state has no transition for it, it's only logged. */
    send(event: OtaEvent): void {
      const previous = table.currentState();
      log.info(`OOBE OTA state machine: attempt ${event} transition from ${previous}`);
      try {
        move(event);
      } catch (error) {
        log.error(`Failed OTA state machine transition: ${describeError(error)}`);
      }
      log.info(`OOBE OTA state machine transited from ${previous} to ${table.currentState()}`);
      onAttempt(previous, table.currentState());
    },

    /** Calls the listeners again without a change of state. */
    announce: () => onAttempt(table.currentState(), table.currentState()),

    /**
     * Call it before a wait. The returned function tells whether the machine has moved on
     * meanwhile.
     */
    watch(): () => boolean {
      const movesBefore = moves;
      return () => moves !== movesBefore;
    },

    /** Makes all work that is waiting outdated. */
    abandon(): void {
      moves += 1;
    },
  };
}
