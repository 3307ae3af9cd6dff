import { act, fireEvent, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';

import { createTimeouts } from '#camera-workouts/base';
import { loadForDev } from '#camera-workouts/content';
import { checkInExperienceOf, getAiwState } from '#camera-workouts/slice';
import {
  AiwLogger,
  SetupPrecondition,
  WorkoutPrecondition,
  type ExperienceStage,
} from '#camera-workouts/vocabulary';
import { simulatedPhone } from '#simulator/phone';

import { actions, change, pass, renderInWorkout } from '../players/inWorkout.fixtures';
import { WorkoutOverviewAnimationCardController } from './card/WorkoutOverviewAnimationCardController';
import { InterruptOverlayController } from './InterruptOverlayController';
import { TapHint } from './TapHint';
import { VideoSkipButton } from './VideoSkipButton';
import { WorkoutTime } from './WorkoutTime';

const { appState, network, screen: phoneScreen, systemBack } = simulatedPhone;

async function show(content: ReactNode, stage: ExperienceStage) {
  const asked: string[] = [];
  let startedAt: DateTime | undefined;
  const view = await renderInWorkout(content, stage, {
    playback: {
      skipVideo: () => asked.push('skip video'),
      skipExercise: () => asked.push('skip exercise'),
      onCardEnded: () => asked.push('card ended'),
    },
    timeouts: createTimeouts({ logger: AiwLogger }),
    telvoSessionController: { getWorkoutStartTime: () => startedAt },
  });
  return { ...view, asked, start: () => (startedAt = DateTime.now()) };
}

const button = (name: string) => screen.queryByRole('button', { name });
async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(0);
}

test('a pause offers to go on, to leave, and to skip an exercise that is being done', async () => {
  const { reported, asked } = await show(<InterruptOverlayController />, 'WORKOUT');
  expect(screen.queryByRole('dialog')).toBeNull();
  await change(actions.setInterrupt('PAUSE_ON_TAP'));
  await press('Continue');
  await press('Next exercise');
  await press('Exit workout');
  expect(asked).toEqual(['skip exercise']);
  expect(reported).toEqual([
    'count controlScreenShowed',
    'count continuePressed',
    'interaction InterruptScreen InterruptScreen InterruptScreen CONTINUE',
    'finished PAUSE',
    'count nextPressed',
    'interaction InterruptScreen InterruptScreen InterruptScreen NEXT',
    'finished PAUSE EXIT',
  ]);

  await change(actions.setExperienceStage('WARMUP'));
  expect(button('Next exercise')).toBeNull();
});

test('whose phone has fallen is told so, and not to step back into the picture', async () => {
  await show(<InterruptOverlayController />, 'WORKOUT');
  await change(actions.setIsPitchValid(true), actions.setInterrupt('PERSON_OUT_OF_FRAME'));
  screen.getByText(/^Step back into the picture/);
  await change(actions.setIsPitchValid(false));
  screen.getByText(/^Your phone has moved/);
  expect(screen.queryByText(/^Step back into the picture/)).toBeNull();
});

test('a workout that was left an hour ago can be ended there', async () => {
  const { reported } = await show(<InterruptOverlayController />, 'WORKOUT');
  await change(actions.setInterrupt('PAUSE'));
  const time = DateTime.now().toFormat('t');
  await pass(3500);
  expect(button(`End at ${time}`)).toBeNull();
  await pass(100);
  expect(screen.queryByText(/^Workout time/)).toBeNull();
  await press(`End at ${time}`);
  expect(reported.at(-1)).toBe('finished PAUSE EXIT');
});

test('a pause explains a bigger screen, and the way back leads through it step by step', async () => {
  await show(<InterruptOverlayController />, 'WORKOUT');
  await change(actions.setInterrupt('PAUSE'));
  await press('Show it on your TV');
  await press('Help');
  screen.getByRole('dialog', { name: "Can't find your TV?" });

  act(() => systemBack.press());
  expect(screen.queryByRole('dialog')).toBeNull();
  screen.getByRole('heading', { name: 'Train in front of a bigger screen' });
  act(() => systemBack.press());
  screen.getByRole('dialog', { name: 'Paused' });
});

test('a first workout says that a tap pauses, until that was seen', async () => {
  await show(<TapHint />, 'WARMUP');
  const hint = () => screen.queryByText('Tap the screen to pause');
  expect(hint()).toBeNull();
  const preconditions = Object.values({ ...SetupPrecondition, ...WorkoutPrecondition });
  await change(...preconditions.map(actions.resolveWaiPrecondition));
  // It can be tapped, too: Android only asks the views around a text whether they take touches.
  const surroundings = hint()?.parentElement;
  expect(surroundings && getComputedStyle(surroundings).pointerEvents).toBe('none');
  await pass(5);
  expect(hint()).toBeNull();
  expect(getAiwState().generalState.tapTheScreenShownCount).toBe(1);
});

test('the screen sleeps only while a workout is paused', async () => {
  await show(<InterruptOverlayController />, 'WORKOUT');
  phoneScreen.leaveUntouched();
  expect(appState.current()).toBe('active');

  await change(actions.setInterrupt('PAUSE'));
  phoneScreen.leaveUntouched();
  expect(appState.current()).toBe('background');
});

test('without a network one can try again, and leave', async () => {
  const { reported } = await show(<InterruptOverlayController />, 'WARMUP');
  act(network.goOffline);
  await change(actions.setIsInternetReachable(false), actions.setInterrupt('INSUFFICIENT_NETWORK'));
  await press('Try again');
  expect(button('Try again')).toBeNull();
  await pass(2);

  act(network.goOnline);
  expect(getAiwState().eventsState.network.isInternetReachable).toBe(false);
  await press('Try again');
  expect(getAiwState().eventsState.network.isInternetReachable).toBe(true);

  await press('Exit workout');
  expect(reported).toEqual(['finished INSUFFICIENT_NETWORK EXIT']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('the workout time runs from the first repetition, within the hour, or follows the film', async () => {
  const { start } = await show(<WorkoutTime />, 'WORKOUT');
  await pass(60);
  screen.getByText('Workout time 00:00');
  start();
  await pass(65 * 60);
  screen.getByText('Workout time 05:00');

  const { mockCheckInCatalog } = await loadForDev();
  await change(
    actions.setExperience(checkInExperienceOf(mockCheckInCatalog)),
    actions.setVideoProgressData({
      currentVideoProgressMs: 61_000,
      currentVideoLengthMs: 90_000,
      remainingTimeForCurrentVideo: 0,
    }),
  );
  screen.getByText('Workout time 01:01');
});

test('a part that may be left out is skipped', async () => {
  const { asked } = await show(<VideoSkipButton />, 'WARMUP');
  await press('Skip');
  expect(asked).toEqual(['skip video']);
  await change(actions.setExperienceStage('WORKOUT'));
  expect(button('Skip')).toBeNull();
});

test('a card in the place of a clip has six seconds, without the pauses', async () => {
  const { asked } = await show(<WorkoutOverviewAnimationCardController />, 'WARMUP_COMPLETE');
  expect(screen.queryByText('Complete')).toBeNull();
  await change(actions.setAnimationCardOverride(true));
  screen.getByText('Complete');
  await pass(4);
  await change(actions.setInterrupt('PAUSE'));
  await pass(60);
  await change(actions.clearInterrupt());
  await pass(1.9);
  expect(asked).toEqual([]);
  await pass(0.2);
  expect(asked).toEqual(['card ended']);
});
