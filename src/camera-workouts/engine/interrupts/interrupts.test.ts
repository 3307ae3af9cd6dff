import { expect, test, vi } from 'vitest';

import { aiwActionCreators } from '#camera-workouts/slice';
import { dispatch, subscribe } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { followWorkout } from '../engine.fixtures';

const {
  setCallState,
  setExerciseOrchestratorState,
  setExperienceStage,
  setInterrupt,
  setIsInternetReachable,
  setIsPersonInFrame,
  setIsPitchValid,
  setIsScreenTapped,
} = aiwActionCreators;
const { appState, systemBack } = simulatedPhone;

async function train() {
  vi.useFakeTimers();
  const workout = await followWorkout('WORKOUT');
  dispatch(setIsPersonInFrame(true));
  dispatch(setExerciseOrchestratorState('ACTIVE', 'a'));
  await workout.pass(500);
  return workout;
}

test('a phone that was tilted before stops the workout when its first exercise comes', async () => {
  vi.useFakeTimers();
  const { interrupt, pass } = await followWorkout('WARMUP');
  dispatch(setIsPitchValid(false));
  await pass();
  expect(interrupt()).toBe('NOT_INTERRUPTED');

  dispatch(setExperienceStage('WORKOUT'));
  expect(interrupt()).toBe('PAUSE');
});

test('a call that is answered turns its banner into a pause, and nobody trains in between', async () => {
  const { interrupt, lifecycle } = await train();
  const seen = new Set<string>();
  subscribe(() => void seen.add(interrupt()));

  dispatch(setCallState('CallIncoming'));
  expect(interrupt()).toBe('BANNER_INTERRUPT');
  dispatch(setCallState('CallConnected'));
  dispatch(setCallState('CallDisconnected'));
  expect(interrupt()).toBe('PAUSE');
  expect([...seen]).not.toContain('NOT_INTERRUPTED');

  lifecycle.continueWorkoutAfterInterrupt();
  expect(interrupt()).toBe('NOT_INTERRUPTED');
});

test('whoever goes on while the phone rings is stopped only by answering it', async () => {
  const { interrupt, lifecycle } = await train();
  dispatch(setCallState('CallIncoming'));
  expect(interrupt()).toBe('BANNER_INTERRUPT');

  lifecycle.continueWorkoutAfterInterrupt();
  expect(interrupt()).toBe('NOT_INTERRUPTED');
  dispatch(setCallState('CallConnected'));
  expect(interrupt()).toBe('PAUSE');
});

test('who is out of the frame for 15 seconds on end is waited for', async () => {
  const { interrupt, pass } = await train();

  dispatch(setIsPersonInFrame(false));
  await pass(14_000);
  // Each interrupt and each return to the frame restarts the timer.
  dispatch(setInterrupt('BANNER_INTERRUPT'));
  await pass();
  dispatch(setIsPersonInFrame(true));
  dispatch(setIsPersonInFrame(false));
  await pass(14_000);
  expect(interrupt()).toBe('NOT_INTERRUPTED');

  await pass(1000);
  expect(interrupt()).toBe('PERSON_OUT_OF_FRAME');
});

test('who presses "Continue" twice goes on: the second press was meant for the panel, too', async () => {
  const { interrupt, lifecycle, pass } = await train();
  dispatch(setIsScreenTapped(true));
  expect(interrupt()).toBe('PAUSE_ON_TAP');

  lifecycle.continueWorkoutAfterInterrupt();
  await pass(300);
  dispatch(setIsScreenTapped(true));
  expect(interrupt()).toBe('NOT_INTERRUPTED');
  await pass(200);
  dispatch(setIsScreenTapped(true));
  expect(interrupt()).toBe('PAUSE_ON_TAP');
});

test('a network that was lost behind another interrupt is noticed when that one is over', async () => {
  const { interrupt, lifecycle, pass } = await train();
  dispatch(setIsScreenTapped(true));
  dispatch(setIsInternetReachable(false));
  expect(interrupt()).toBe('PAUSE_ON_TAP');

  lifecycle.continueWorkoutAfterInterrupt();
  expect(interrupt()).toBe('INSUFFICIENT_NETWORK');
  dispatch(setIsInternetReachable(true));
  expect(interrupt()).toBe('NOT_INTERRUPTED');

  await pass(500);
  dispatch(setIsScreenTapped(true));
  expect(interrupt()).toBe('PAUSE_ON_TAP');
});

test('the workout waits for whoever leaves the application, but not for one who is only covered', async () => {
  const { interrupt } = await train();

  appState.set('inactive');
  appState.set('active');
  expect(interrupt()).toBe('NOT_INTERRUPTED');
  appState.set('background');
  appState.set('active');
  expect(interrupt()).toBe('PAUSE');
});

test("the phone's back button pauses and goes on, leaves what can't pause, and belongs to the page in front", async () => {
  const { finished, interrupt, lifecycle, pageNames, pass } = await train();
  // Another page covers the workout.
  systemBack.press();
  await pass();
  expect(pageNames()).toEqual(['Programs']);
  expect(interrupt()).toBe('NOT_INTERRUPTED');

  dispatch(setExperienceStage('TRAINER_INTRO'));
  lifecycle.finishStage();
  await pass();
  systemBack.press();
  expect(interrupt()).toBe('PAUSE');
  expect(finished).toEqual([]);
  systemBack.press();
  expect(finished).toEqual(['PAUSE COMPLETED']);

  lifecycle.continueWorkoutAfterInterrupt();
  dispatch(setExperienceStage('CONGRATULATION'));
  systemBack.press();
  expect(finished).toEqual(['PAUSE COMPLETED', 'CONGRATULATION EXIT']);
});

test('nothing is decided any more once all has been unsubscribed', async () => {
  const { interrupt, interrupts, pass } = await train();
  dispatch(setIsPersonInFrame(false));
  interrupts.unsubscribeAll();

  dispatch(setIsInternetReachable(false));
  dispatch(setCallState('CallIncoming'));
  appState.set('background');
  await pass(20_000);
  expect(interrupt()).toBe('NOT_INTERRUPTED');
});
