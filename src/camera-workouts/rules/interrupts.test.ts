/*
 * Checks which interrupt a workout gets, what CONTINUE does about it, and when a person out of the
 * frame is timed. The rules only return what should happen, so `settle` and `resume` play the part
 * of the callers and dispatch the results to a test workout. Most tests change the phone's reports
 * or the stage, settle, and compare the interrupt that remains. A change has no effect on the
 * interrupt until `settle` runs.
 */
import { expect, test } from 'vitest';

import type { RAiwState } from '#camera-workouts/slice';
import {
  AudioInterruptsState,
  CallState,
  ExperienceStage,
  InterruptType,
} from '#camera-workouts/vocabulary';

import {
  doesBackLeave,
  getInterrupt,
  isOutOfFrameTimed,
  resumeWorkout,
  type InterruptMoment,
} from './interrupts';
import { actions, createInteractive, run } from './rules.fixtures';
import { hasControlScreen } from './stages';

type Workout = ReturnType<typeof run>;

function begin(stage: ExperienceStage = 'WORKOUT'): Workout {
  const workout = run(createInteractive(['pushup'], ['pushup']), stage);
  // A new workout starts with an invalid angle, which would pause the stages that record before a
  // test has changed anything.
  workout.dispatch(actions.setIsPitchValid(true));
  workout.take('entered');
  workout.take('clipsEnded');
  return workout;
}

/** Applies the interrupts that the rules require, until nothing changes. */
function settle(workout: Workout, moment?: InterruptMoment): InterruptType {
  // The moment counts for this first question only, as it has no duration. The later ones in the
  // loop ask about lasting conditions.
  let wanted = getInterrupt(workout.state, moment);
  for (let turn = 0; wanted !== current(workout.state); turn += 1) {
    // Rules that contradict each other would swap interrupts forever. A fourth change fails the
    // test instead.
    expect(turn).toBeLessThan(3);
    workout.dispatch(actions.setInterrupt(wanted));
    wanted = getInterrupt(workout.state);
  }
  return wanted;
}
const current = ({ experienceState }: RAiwState) => experienceState.interruptState.interruptType;

function resume(workout: Workout): InterruptType {
  // The effects are worked out once, from the state before CONTINUE, but the rules are asked again
  // after each one. If the interrupt were cleared before the leveler is entered, a tilted phone
  // would set PAUSE again in between.
  for (const effect of resumeWorkout(workout.state)) {
    const isLeveler = effect.do === 'enterLeveler';
    workout.dispatch(isLeveler ? actions.setExperienceStage('LEVELER') : effect.action);
    settle(workout);
  }
  return current(workout.state);
}

const NONE = { call: 'no', background: 'no', tap: 'no', ring: 'no', tilt: 'no', frame: 'no' };
const CLIP = { ...NONE, call: 'PAUSE', background: 'PAUSE', tap: 'PAUSE_ON_TAP', ring: 'BANNER' };

test.each<[ExperienceStage, typeof NONE]>([
  ['SETUP_PAGE', NONE],
  ['LEVELER', NONE],
  ['POSITIONING', { ...CLIP, tap: 'no', tilt: 'PAUSE' }],
  ['TRAINER_INTRO', CLIP],
  ['WARMUP_COMPLETE', CLIP],
  ['WORKOUT', { ...CLIP, tilt: 'PAUSE', frame: 'PERSON_OUT_OF_FRAME' }],
  ['COOLDOWN', CLIP],
  ['TRAINER_OUTRO', CLIP],
  ['CONGRATULATION', NONE],
])('%s is interrupted by what concerns it', (stage, expected) => {
  const after = (moment?: InterruptMoment, ...changes: Parameters<Workout['dispatch']>) => {
    // Each case gets its own workout, as a control screen left by one would hide the next
    // interrupt.
    const workout = begin(stage);
    workout.dispatch(...changes);
    // The order matters: without `_INTERRUPT`, NOT_INTERRUPTED would become NOTED and no longer
    // match.
    return settle(workout, moment).replace('NOT_INTERRUPTED', 'no').replace('_INTERRUPT', '');
  };

  expect({
    call: after('callConnected', actions.setCallState('CallConnected')),
    background: after('leftForeground'),
    tap: after('tapped'),
    ring: after(undefined, actions.setCallState('CallIncoming')),
    tilt: after(undefined, actions.setIsPitchValid(false)),
    frame: after('outOfFrame'),
  }).toEqual(expected);
  // A lost connection is tied to no source in the stage rules, so it shows even in stages that
  // nothing else interrupts.
  expect(after(undefined, actions.setIsInternetReachable(false))).toBe('INSUFFICIENT_NETWORK');
  // The back button shares its source with the tap, so it leaves exactly where a tap can't pause.
  expect(doesBackLeave(begin(stage).state)).toBe(expected.tap === 'no');
});

test('a declined call lets the workout go on; an answered one waits for the person', () => {
  const workout = begin();

  workout.dispatch(actions.setCallState('CallIncoming'));
  expect(settle(workout)).toBe('BANNER_INTERRUPT');
  workout.dispatch(actions.setCallState('CallDisconnected'));
  expect(settle(workout)).toBe('NOT_INTERRUPTED');

  workout.dispatch(actions.setCallState('CallIncoming'));
  settle(workout);
  workout.dispatch(actions.setCallState('CallConnected'));
  expect(settle(workout, 'callConnected')).toBe('PAUSE');
  workout.dispatch(actions.setCallState('CallDisconnected'));
  // The banner went with its cause, but PAUSE has a control screen, which outlasts the call until
  // CONTINUE.
  expect(settle(workout)).toBe('PAUSE');
  expect(resume(workout)).toBe('NOT_INTERRUPTED');
});

test('a connection lost during another interrupt is noticed when that one ends', () => {
  const workout = begin();
  settle(workout, 'tapped');
  workout.dispatch(actions.setIsInternetReachable(false));
  expect(settle(workout)).toBe('PAUSE_ON_TAP');

  // The control screen hid the lost connection. Clearing the interrupt makes the rules look at the
  // network again.
  expect(resume(workout)).toBe('INSUFFICIENT_NETWORK');
  workout.dispatch(actions.setIsInternetReachable(true));
  expect(settle(workout)).toBe('NOT_INTERRUPTED');
});

test('a phone that was tilted during the warm-up is put right before the first exercise', () => {
  const workout = run(createInteractive(['pushup']), 'WARMUP');
  expect(settle(workout)).toBe('NOT_INTERRUPTED');

  workout.dispatch(actions.setExperienceStage('WORKOUT'));
  expect(settle(workout)).toBe('PAUSE');

  // The angle is still invalid and an exercise is left to record, so CONTINUE leads to the
  // leveler, where the angle interrupts nothing.
  expect(resume(workout)).toBe('NOT_INTERRUPTED');
  expect(workout.state.experienceState.experienceStage).toBe('LEVELER');
});

test('whoever goes on among the instructions, with the phone in their hand, stays there', () => {
  const workout = run(createInteractive(['pushup']), 'SETUP_PAGE');
  workout.dispatch(actions.setIsInternetReachable(false));
  expect(settle(workout)).toBe('INSUFFICIENT_NETWORK');

  // The angle is invalid here too, but this stage can't be paused, so CONTINUE doesn't ask for the
  // leveler.
  resume(workout);
  expect(workout.state.experienceState.experienceStage).toBe('SETUP_PAGE');
});

test('the angle no longer matters once the last exercise is over', () => {
  const workout = begin();
  workout.take('skipped');
  workout.dispatch(actions.setIsPitchValid(false));
  expect(settle(workout)).toBe('PAUSE');

  const last = run(createInteractive(['pushup']));
  last.take('entered');
  last.take('skipped');
  // The angle was never valid in this workout. It is ignored because its only exercise was
  // skipped, whereas `begin` has a second round to record.
  expect(settle(last)).toBe('NOT_INTERRUPTED');
  settle(last, 'tapped');
  expect(resume(last)).toBe('NOT_INTERRUPTED');
  expect(last.state.experienceState.experienceStage).toBe('WORKOUT');
});

test('whoever is out of the frame is timed only while they train', () => {
  const workout = begin();
  expect(isOutOfFrameTimed(workout.state)).toBe(false);
  workout.dispatch(actions.setExerciseOrchestratorState('ACTIVE', 'r0-0'));
  expect(isOutOfFrameTimed(workout.state)).toBe(true);

  // Each pair breaks one condition of the timer and restores it while the others hold, so every
  // one of them is shown to stop it alone.
  for (const [leave, comeBack] of [
    [actions.setIsPersonInFrame(true), actions.resetIsPersonInFrame()],
    [actions.setIsPitchValid(false), actions.setIsPitchValid(true)],
    [actions.setInterrupt('BANNER_INTERRUPT'), actions.clearInterrupt()],
    [
      actions.setExerciseOrchestratorState('STOPPING'),
      actions.setExerciseOrchestratorState('ACTIVE'),
    ],
  ] as const) {
    // There is no `settle` here on purpose: the tilt would set PAUSE, which a valid angle doesn't
    // take away.
    workout.dispatch(leave);
    expect(isOutOfFrameTimed(workout.state)).toBe(false);
    workout.dispatch(comeBack);
    expect(isOutOfFrameTimed(workout.state)).toBe(true);
  }
});

test('in no state does CONTINUE lead back to the control screen', () => {
  // With two exercises, these leave two, one or none to record, which decides whether an invalid
  // angle calls for the leveler.
  const steps = [[], ['skipped'], ['skipped', 'skipped']] as const;
  for (const stage of Object.values(ExperienceStage)) {
    for (const skips of steps) {
      for (const callState of Object.values(CallState)) {
        for (const audio of Object.values(AudioInterruptsState)) {
          for (const isPitchValid of [true, false]) {
            for (const interrupt of Object.values(InterruptType)) {
              const workout = run(createInteractive(['pushup', 'pushup']));
              workout.take('entered');
              for (const skip of skips) workout.take(skip);
              // Everything is set before the rules are asked, so they also meet combinations that
              // a real workout may not reach.
              workout.dispatch(
                actions.setExperienceStage(stage),
                actions.setCallState(callState),
                actions.setAudioInterruptState(audio),
                actions.setIsPitchValid(isPitchValid),
                actions.setInterrupt(interrupt),
              );
              settle(workout);

              resume(workout);
              expect(hasControlScreen(workout.state.experienceState)).toBe(false);
            }
          }
        }
      }
    }
  }
});
