import { BehaviorSubject } from 'rxjs';

import { getStoredAccessory } from '#connectivity/accessory';
import { isIOS, onAppStateChange } from '#native';
import { logFailure } from '#onboarding/progress';
import { isAppActive, isDebugBuild } from '#platform/utilities';

import { advance } from '../machine/advance';
import { INITIAL_STATE } from '../machine/PairingState';
import { TIMERS, timersOf, type TimerName } from '../machine/timersOf';
import type { PairingEvent } from '../machine/vocabulary';
import { pairingDurations } from '../pairingDurations';
import { listenToBands } from './listenToBands';
import { runEffect, type WorkflowActions } from './runEffect';
import { count } from './telemetry';

function durationOf(name: TimerName): number {
  const { after } = TIMERS[name];
  return pairingDurations[
    after === 'autoConnect' && isDebugBuild() ? 'autoConnectInDebugBuild' : after
  ];
}

async function countIfLeftUnpaired(): Promise<void> {
  if (!(await getStoredAccessory())) count('ClosedWithPairedBand', 0);
}

/** Runs the machine of one pairing page: keeps its state and timers, and carries out its effects. */
export function createPairing(workflow: WorkflowActions) {
  const states = new BehaviorSubject(INITIAL_STATE);
  const timers = new Map<TimerName, ReturnType<typeof setTimeout>>();

  function keepRunning(wanted: TimerName[]) {
    for (const [name, timer] of timers) {
      if (wanted.includes(name)) continue;
      clearTimeout(timer);
      timers.delete(name);
    }
    for (const name of wanted) {
      if (timers.has(name)) continue;
      timers.set(
        name,
        setTimeout(() => dispatch({ type: TIMERS[name].fires }), durationOf(name)),
      );
    }
  }

  function dispatch(event: PairingEvent): void {
    const phone = { isIOS: isIOS(), isAppActive: isAppActive() };
    const { state, effects } = advance(states.value, event, phone);
    if (state !== states.value) {
      keepRunning(timersOf(state, phone));
      states.next(state);
    }

    for (const effect of effects) {
      void runEffect(effect, state, workflow).then(
        (outcome) => outcome && state.attempt === states.value.attempt && dispatch(outcome),
      );
    }
  }

  /** Returns the function for when the page is gone. */
  function listen(): () => void {
    const removers = [
      listenToBands(() => states.value.accessoryToConnect, dispatch),
      onAppStateChange((now) => dispatch({ type: now === 'active' ? 'appReturned' : 'appLeft' })),
    ];

    return () => {
      for (const remove of removers) remove();
      dispatch({ type: 'closed' });
      countIfLeftUnpaired().catch(logFailure('Reading the stored band'));
    };
  }

  return { states, dispatch, listen };
}
