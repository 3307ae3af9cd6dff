import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { AiwModelKey } from '#camera-workouts/content';
import { getAiwState } from '#camera-workouts/slice';
import { simulatedArtifacts } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { beginWorkout, startSample } from '../testing/beginWorkout.fixtures';
import { FlowDirector } from './FlowDirector';

const { log, screen } = simulatedPhone;
const CANCELLATION = { adhered: false, mediaProgressMetadataMap: new Map() };

const toasts = () => toastApi.get().toast.map(({ text }) => text);
const untilOver = () => act(() => vi.waitFor(() => expect(FlowDirector.instance).toBeUndefined()));

beforeEach(() => simulatedPhone.reset({ signedIn: true }));
afterEach(async () => {
  await FlowDirector.instance?.exit('EXIT');
  while (toasts().length > 0) toastApi.pop();
});

test('a workout whose models cannot be had says so once, on the page that opened it', async () => {
  simulatedArtifacts.setTrouble(AiwModelKey.POSE_MSRA, 'missing');
  const { handedBack, pageNames } = await beginWorkout('interactive');
  await untilOver();

  expect(handedBack).toEqual([CANCELLATION]);
  await vi.waitFor(() => expect(pageNames()).toEqual(['Programs']));
  expect(toasts()).toEqual([expect.stringContaining("WE CAN'T DO THIS")]);
  expect(screen.orientation()).toBe('portrait');
  expect(screen.isSystemBarHidden()).toBe(false);
  expect(log.messages()).toContainEqual(expect.stringContaining('errors thrown [1]'));
});

test('who leaves while all is being prepared is not called back, and hears of it once', async () => {
  const { handedBack } = await beginWorkout('checkIn');
  const run = FlowDirector.instance;

  run?.finishedSubFlow('INITIALIZE', 'EXIT');
  run?.finishedSubFlow('INITIALIZE');
  await act(async () => run?.exit('ERROR'));

  expect(handedBack).toEqual([CANCELLATION]);
  expect(getAiwState().experienceState.experienceStage).toBe('INITIALIZE');
  expect(toasts()).toEqual([]);
});

test('a workout waits for the end of the one before, and begins unless it was left meanwhile', async () => {
  const { handedBack } = await beginWorkout('interactive');
  const modeOfPresent = () => FlowDirector.instance?.services.sessionMetadata.workoutMode;

  const later = await startSample('checkIn');
  await vi.waitFor(() => expect(modeOfPresent()).toBe('CheckIn'), { interval: 1 });
  expect(handedBack).toEqual([CANCELLATION]);

  const last = await startSample('interactive');
  await FlowDirector.instance?.exit('EXIT');
  await vi.waitFor(() => expect(last).toEqual([CANCELLATION]));
  expect(later).toEqual([CANCELLATION]);
  expect(FlowDirector.instance).toBeUndefined();
});
