import { createRivuzeFiniteStateMachine, describeError } from '#platform/utilities';

import { log, recordTransition } from '../telemetry';
import type { EntryTimes } from './otaRules';
import { isOtaErrorState, otaTransitions, type OtaEvent, type OtaState } from './otaTransitions';

export type OtaStateListener = (previous: OtaState, current: OtaState) => void;

export type OtaMachine = ReturnType<typeof createOtaMachine>;

/** Walks the table, and keeps the books: errors, times, logs and metrics. */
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

    /** An event that doesn't lead on from here is logged, and changes nothing. */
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

    /** Has the listeners look again, though the state is the same. */
    announce: () => onAttempt(table.currentState(), table.currentState()),

    /** For work that waits: tells afterwards whether the machine has gone on without it. */
    watch(): () => boolean {
      const movesBefore = moves;
      return () => moves !== movesBefore;
    },

    /** Makes all work that is waiting out of date. */
    abandon(): void {
      moves += 1;
    },
  };
}
