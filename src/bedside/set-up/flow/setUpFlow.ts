import { BehaviorSubject } from 'rxjs';

import { addOOBEAttempt, setUpProgress } from '#bedside/device';
import { createMachine } from '#platform/machine';
import { isDebugBuild, useBehaviorSubject } from '#platform/utilities';

import { listenToDevice } from './effects/listenToDevice';
import { runEffect, type SetUpEnds } from './effects/runEffect';
import { logFailure, logProgress, reportMilestone } from './effects/telemetry';
import { advance } from './machine/advance';
import type { Effect, PersonEvent, SetUpEvent } from './machine/SetUpEvent';
import { createSetUpState, type SetUpState } from './machine/SetUpState';
import { timerOf, type Timer } from './machine/timerOf';
import { setUpDurations } from './setUpDurations';
import { wifiPassword } from './wifiPassword';

/**
 * The state that the pages show. It stays after the end of the set-up, because the last page does
 * too.
 */
const states = new BehaviorSubject<SetUpState | undefined>(undefined);

interface Run {
  dispatch: (event: SetUpEvent) => void;
  stop: () => void;
}
let run: Run | undefined;

function durationOf({ after }: Timer): number {
  return setUpDurations[
    after === 'autoConnect' && isDebugBuild() ? 'autoConnectInDebugBuild' : after
  ];
}

/**
 * The progress of a first set-up from the search on. A change of the Wi-Fi starts anew each time.
 */
function progressOf({ mode, step, isTakenUp, known, wakeUpTime }: SetUpState) {
  const hasBegun = isTakenUp || known || step === 'searching';
  return mode === 'onboarding' && hasBegun ? { device: known, wakeUpTime } : undefined;
}

function keepProgress(before: SetUpState, now: SetUpState) {
  const progress = progressOf(now);
  const isNew = JSON.stringify(progress) !== JSON.stringify(progressOf(before));
  if (progress && isNew) void setUpProgress.write(progress);
}

/** Runs one set-up, and replaces any other: its state, its timer, and its effects. */
function begin(first: SetUpState, ends: SetUpEnds): Run {
  const machine = createMachine<SetUpState, SetUpEvent, Effect>({
    initial: first,
    advance,
    timersOf(state) {
      const timer = timerOf(state);
      if (!timer) return [];
      const name = `${state.attempt} ${timer.after}`;
      return [{ name, ms: durationOf(timer), event: { type: timer.fires } }];
    },
    onChange(before, state) {
      logProgress(before, state);
      keepProgress(before, state);
      if (state.step === 'done' && before.step !== 'done') {
        stopListening();
        wifiPassword.next('');
      }
    },
    perform: (effect, state, before) => runEffect(effect, before, state, ends),
    onFailure: (error, { type }) => logFailure(`The set-up's step ${type}`)(error),
    isLate: (then, now) => then.attempt !== now.attempt,
  });
  const { dispatch } = machine;

  run?.stop();
  const stopListening = listenToDevice(dispatch);
  const shown = machine.states.subscribe((state) => states.next(state));
  run = {
    dispatch,
    stop() {
      shown.unsubscribe();
      dispatch({ type: 'closed' });
    },
  };
  return run;
}

/** Begins a change of the Wi-Fi, for a device of the account. */
export function beginWifiChange(serialNumber: string, ends: SetUpEnds): void {
  begin(createSetUpState(serialNumber), ends);
}

/** Begins the set-up when onboarding's workflow opens. It continues one that was stopped. */
export function beginSetUp({ onComplete, onLeave }: SetUpEnds): void {
  const first = createSetUpState();
  const { dispatch } = begin(first, {
    onLeave,
    async onComplete() {
      await onComplete();
      await setUpProgress.write(null);
    },
  });

  async function takeUp() {
    const progress = await setUpProgress.read();
    if (progress) dispatch({ type: 'progressRead', progress });
    else await addOOBEAttempt();
    reportMilestone('started', first);
  }
  takeUp().catch(logFailure('Taking up the set-up'));
}

/**
 * The set-up that the pages show. Undefined while there is none. Only this set-up gets the native
 * module's events.
 */
export function useSetUp(): SetUpState | undefined {
  return useBehaviorSubject(states)[0];
}

export function sendToSetUp(event: PersonEvent): void {
  run?.dispatch(event);
}
