import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import { back, navigate } from '#core/navigation';
import { dispatch } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { followWorkout } from '../engine.fixtures';

const { setExperienceStage, setInterrupt, setIsFirstTimeUser, setIsPersonInFrame } =
  aiwActionCreators;
const { setIsPitchValid } = aiwActionCreators;
const { platform, screen, statusBar } = simulatedPhone;

test.each(['android', 'ios'] as const)(
  'on %s a workout has the whole screen, on its side, while it is seen, until it is over',
  async (name) => {
    platform.set(name);
    const { lifecycle, pageInFront } = await followWorkout('INITIALIZE');

    lifecycle.finishStage();
    await vi.waitFor(() => expect(screen.isSystemBarHidden()).toBe(true));
    expect(screen.orientation()).toBe('landscapeRight');
    expect(statusBar.isHidden()).toBe(name === 'android');

    await vi.waitFor(() => expect(pageInFront().name).toBe('AiwSetupPages'));
    act(() => navigate('AiwDetailsPage'));
    await vi.waitFor(() => expect(screen.isSystemBarHidden()).toBe(false));
    expect([screen.orientation(), statusBar.isHidden()]).toEqual(['portrait', false]);
    act(back);
    await vi.waitFor(() => expect(screen.isSystemBarHidden()).toBe(true));
    expect(screen.orientation()).toBe('landscapeRight');

    lifecycle.endExperience();
    await vi.waitFor(() => expect(screen.isSystemBarHidden()).toBe(false));
    expect(screen.orientation()).toBe('portrait');
    expect(statusBar.isHidden()).toBe(false);
  },
);

test.each([
  ['AiwIngressPage', ['Programs', 'AiwSetupPages'], ['Programs', 'AiwExperience']],
  [
    'AiwDetailsPage',
    ['Programs', 'AiwDetailsPage', 'AiwSetupPages'],
    ['Programs', 'AiwDetailsPage', 'AiwExperience'],
  ],
] as const)(
  'a workout that %s starts lies above the page that opened it',
  async (from, ...then) => {
    vi.useFakeTimers();
    const { lifecycle, pageInFront, pageNames, pass, stage } = await followWorkout(
      'INITIALIZE',
      from,
    );
    dispatch(setIsFirstTimeUser(false));

    lifecycle.finishStage();
    await pass();
    expect(pageNames()).toEqual(then[0]);
    expect(pageInFront().params).toEqual({ showOnlyMandatoryInstructions: true });

    lifecycle.finishStage();
    await pass();
    expect(stage()).toBe('LEVELER');
    expect(pageNames()).toEqual(then[1]);

    lifecycle.finishStage();
    await pass();
    expect(stage()).toBe('POSITIONING');
    expect(pageNames()).toEqual(then[1]);
  },
);

test('who asks for the instructions reads them again, and comes back to the leveler', async () => {
  vi.useFakeTimers();
  const { lifecycle, pageInFront, pass, stage } = await followWorkout('SETUP_PAGE');
  lifecycle.finishStage();

  lifecycle.returnToSetupPages();
  await pass();
  expect(stage()).toBe('SETUP_PAGE');
  expect(pageInFront()).toEqual({
    name: 'AiwSetupPages',
    params: { returnToSetupInstructions: true },
  });

  lifecycle.finishStage();
  await pass();
  expect(pageInFront().name).toBe('AiwExperience');
  expect(stage()).toBe('LEVELER');
});

test('who goes on with a phone that has fallen puts it right, and is back where they were', async () => {
  vi.useFakeTimers();
  const { lifecycle, interrupt, pass, stage } = await followWorkout('WARMUP');
  dispatch(setExperienceStage('WORKOUT'));
  dispatch(setIsPitchValid(false));
  await pass();
  expect(interrupt()).toBe('PAUSE');

  lifecycle.continueWorkoutAfterInterrupt();
  expect(stage()).toBe('LEVELER');
  expect(interrupt()).toBe('NOT_INTERRUPTED');
  dispatch(setIsPitchValid(true));
  lifecycle.finishStage();
  expect(stage()).toBe('POSITIONING');
  expect(getAiwState().eventsState.ame.isPersonInFrame).toBeNull();
  lifecycle.finishStage();
  expect(stage()).toBe('WORKOUT');
});

test('the positioning ends once the person has been in the frame for two seconds on end', async () => {
  vi.useFakeTimers();
  const { finished, lifecycle, pass } = await followWorkout('SETUP_PAGE');
  for (const precondition of [
    'PRE_ZN_POSE_MODEL_FETCHED',
    'PRE_INITIAL_ASSETS_RESOLVED',
    'PRE_POSE_ORCHESTRATOR_ACTIVATED',
    'COMPATIBILITY_CHECK_FINISHED',
  ] as const) {
    dispatch(aiwActionCreators.resolveWaiPrecondition(precondition));
  }
  lifecycle.finishStage();
  lifecycle.finishStage();
  await pass();

  dispatch(setIsPersonInFrame(true));
  await pass(1500);
  dispatch(setIsPersonInFrame(false));
  dispatch(setIsPersonInFrame(true));
  await pass(1500);
  expect(finished).toEqual([]);
  dispatch(setInterrupt('PAUSE'));
  await pass(5000);
  expect(finished).toEqual([]);

  lifecycle.continueWorkoutAfterInterrupt();
  await pass(2000);
  expect(finished).toEqual(['POSITIONING COMPLETED']);
});

test('the last stage ends at once, upright', async () => {
  const { finished, lifecycle } = await followWorkout('TRAINER_OUTRO');

  lifecycle.finishStage();
  expect(finished).toEqual(['CONGRATULATION COMPLETED']);
  expect(screen.orientation()).toBe('portrait');
});
