import { getStoredAccessory } from '#connectivity/accessory';
import { isIOS, onAppStateChange } from '#native';
import { logFailure } from '#onboarding/progress';
import { createMachine } from '#platform/machine';
import { getAppState, isDebugBuild } from '#platform/utilities';

import { advance } from '../machine/advance';
import { INITIAL_STATE, type PairingState } from '../machine/PairingState';
import { TIMERS, timersOf, type TimerName } from '../machine/timersOf';
import type { Effect, PairingEvent, Phone } from '../machine/vocabulary';
import { pairingDurations } from '../pairingDurations';
import { listenToBands } from './listenToBands';
import { ON_REFUSAL, perform, type WorkflowActions } from './perform';
import { count } from './telemetry';

const getPhone = (): Phone => ({ isIOS: isIOS(), isAppInFront: getAppState() !== 'background' });

function durationOf(name: TimerName): number {
  const { after } = TIMERS[name];
  return pairingDurations[
    after === 'autoConnect' && isDebugBuild() ? 'autoConnectInDebugBuild' : after
  ];
}

async function countIfLeftUnpaired(): Promise<void> {
  if (!(await getStoredAccessory())) count('ClosedWithPairedBand', 0);
}

/**
 * Runs the state machine of a pairing page: keeps its state and timers, and carries out its
 * effects.
 */
export function createPairing(workflow: WorkflowActions) {
  const { states, dispatch } = createMachine<PairingState, PairingEvent, Effect>({
    initial: INITIAL_STATE,
    advance: (before, event) => advance(before, event, getPhone()),
    timersOf: (state) =>
      timersOf(state, getPhone()).map((name) => ({
        name,
        ms: durationOf(name),
        event: { type: TIMERS[name].fires },
      })),
    perform: (effect, state) => perform(effect, state, workflow),
    onFailure(error, { type }) {
      logFailure(`Pairing's step ${type}`)(error);
      return ON_REFUSAL[type];
    },
    isLate: (then, now) => then.attempt !== now.attempt,
  });

  /** Starts to listen. Call the returned function when the page is gone. */
  function listen(): () => void {
    let previous = getAppState();
    const removers = [
      listenToBands(() => states.value.accessoryToConnect, dispatch),
      onAppStateChange((now) => {
        const wasInBackground = previous === 'background';
        previous = now;
        dispatch(now === 'active' ? { type: 'appReturned', wasInBackground } : { type: 'appLeft' });
      }),
    ];

    return () => {
      for (const remove of removers) remove();
      dispatch({ type: 'closed' });
      countIfLeftUnpaired().catch(logFailure('Reading the stored band'));
    };
  }

  return { states, dispatch, listen };
}
