import { BehaviorSubject } from 'rxjs';

import { addOOBEAttempt, setUpProgress } from '#bedside/device';
import { isDebugBuild, useBehaviorSubject } from '#platform/utilities';

import { listenToDevice } from './effects/listenToDevice';
import { runEffect } from './effects/runEffect';
import { logFailure, logProgress, reportMilestone } from './effects/telemetry';
import { advance } from './machine/advance';
import type { Effect, PersonEvent, SetUpEvent } from './machine/SetUpEvent';
import { createSetUpState, type SetUpState } from './machine/SetUpState';
import { timerOf, type Timer } from './machine/timerOf';
import { setUpDurations } from './setUpDurations';
import { wifiPassword } from './wifiPassword';

interface SetUpEnds {
  /** The last step is done. A restart finds the set-up's end until this has resolved. */
  onComplete: () => void | Promise<void>;
  /** The person goes back from the first page, or gives up after a failure. */
  onLeave: () => void;
}

/** The one that the pages show. It stays after its end, as the last page does. */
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

/** Of a first set-up, from the search on. A change of the Wi-Fi begins anew each time. */
function progressOf({ mode, step, isTakenUp, known, wakeUpTime }: SetUpState) {
  const hasBegun = isTakenUp || known || step === 'searching';
  return mode === 'onboarding' && hasBegun ? { device: known, wakeUpTime } : undefined;
}

function keepProgress(before: SetUpState, now: SetUpState) {
  const progress = progressOf(now);
  const isNew = JSON.stringify(progress) !== JSON.stringify(progressOf(before));
  if (progress && isNew) void setUpProgress.write(progress);
}

/** Runs one set-up, in the place of any other: its state, its timer, and what is to be done. */
function begin(first: SetUpState, { onComplete, onLeave }: SetUpEnds): Run {
  let state = first;
  let timer: { name: string; id: ReturnType<typeof setTimeout> } | undefined;

  function keepTime() {
    const wanted = timerOf(state);
    const name = wanted && `${state.attempt} ${wanted.after}`;
    if (name === timer?.name) return;
    clearTimeout(timer?.id);
    timer = undefined;
    if (!wanted || !name) return;
    timer = { name, id: setTimeout(() => dispatch({ type: wanted.fires }), durationOf(wanted)) };
  }

  function finish(effects: readonly Effect[]) {
    stop();
    if (effects.some(({ type }) => type === 'complete')) void onComplete();
    if (effects.some(({ type }) => type === 'leave')) onLeave();
  }

  function dispatch(event: SetUpEvent): void {
    const before = state;
    // Another set-up may have taken this one's place.
    if (states.value !== before) return;
    const { state: next, effects } = advance(before, event);
    if (next !== before) {
      state = next;
      logProgress(before, next);
      keepTime();
      keepProgress(before, next);
      states.next(next);
    }

    for (const effect of effects) {
      void runEffect(effect, before, next).then(
        (outcome) => outcome && next.attempt === state.attempt && dispatch(outcome),
      );
    }
    if (next.step === 'done' && before.step !== 'done') finish(effects);
  }

  const stopListening = listenToDevice(dispatch);
  function stop() {
    stopListening();
    clearTimeout(timer?.id);
    wifiPassword.next('');
  }

  run?.stop();
  run = { dispatch, stop };
  states.next(first);
  return run;
}

/** For a device of the account. */
export function beginWifiChange(serialNumber: string, ends: SetUpEnds): void {
  begin(createSetUpState(serialNumber), ends);
}

/** For the workflow of onboarding, when it opens. It goes on with a set-up that was stopped. */
export function beginSetUp({ onComplete, onLeave }: SetUpEnds): void {
  const first = createSetUpState();
  const { dispatch } = begin(first, {
    onLeave,
    async onComplete() {
      reportMilestone('completed', first);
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

/** The set-up that the pages show, nothing while none is under way. It alone hears the native module. */
export function useSetUp(): SetUpState | undefined {
  return useBehaviorSubject(states)[0];
}

export function sendToSetUp(event: PersonEvent): void {
  run?.dispatch(event);
}
