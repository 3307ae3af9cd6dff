import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { back, navigate } from '#core/navigation';
import { getState } from '#core/store';
import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedExerciseCatalog, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import type { AssessmentOutcome } from '../../base/AssessmentOutcome';
import { braskManifest } from '../../manifest';
import { MAYA, startMovementStore } from '../../movement.fixtures';

const { angle, camera, files, network, permissions, person, sounds, systemBack, video } =
  simulatedPhone;

/** What the page says at each stage, in order. */
const STAGES = {
  levelling: /Keep it here/,
  posing: /Step back until/,
  exercising: /^8$/,
} as const;
type Stage = keyof typeof STAGES;

beforeEach(() => {
  vi.useFakeTimers();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

async function pass(seconds: number) {
  for (let left = seconds * 10; left > 0; left -= 1) {
    await act(() => vi.advanceTimersByTimeAsync(100));
    if (left % 10 === 0) await vi.dynamicImportSettled();
  }
}

async function until(isSo: () => boolean, seconds = 120) {
  for (let left = seconds * 5; left > 0; left -= 1) {
    if (isSo()) return;
    await pass(0.2);
  }
  throw new Error(`After ${seconds} s it still isn't so: ${isSo.toString()}`);
}

const untilSaid = (text: RegExp) => until(() => screen.queryByText(text) !== null);
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

/** Opens the capture above the set-up page. The page that has opened that closes both. */
async function openPage({ showInstructions = false, prepare = () => {} } = {}) {
  await startMovementStore();
  prepare();
  permissions.set('camera', 'granted');
  const outcomes: string[] = [];
  const assessmentEndCallback = ({ status, navigation }: AssessmentOutcome) => {
    outcomes.push(status);
    navigation.pop(2);
  };
  const stack = await renderPages(
    { ...braskManifest.pages, BraskSetupPage: { screen: () => null } },
    'BraskCapturePage',
    { showInstructions, assessmentEndCallback },
    {
      keepsStore: true,
      beneath: ['Home', 'Hub', 'BraskSetupPage'],
      otherPages: ['SettingsHelpPage'],
    },
  );
  return { ...stack, outcomes };
}

const sessions = () => simulatedMovement.sessionsOf(MAYA);
const remains = () => ({
  camera: camera.status(),
  isAngleWatched: angle.isWatched(),
  sound: sounds.current(),
  films: files.paths('/documents/personFiles').filter((path) => path.endsWith('.mp4')),
});
const NOTHING_REMAINS = { camera: 'off', isAngleWatched: false, sound: null, films: [] };

test('a phone that falls over costs the exercise in progress alone', async () => {
  const { outcomes, pageNames } = await openPage();
  await until(() => sessions()[0]?.takes.length === 2);
  angle.lean(60);
  await untilSaid(/Your phone has moved/);
  expect(remains().films).toEqual([]);
  angle.lean(20);
  await untilSaid(/STARTING AGAIN/);

  await until(() => outcomes.length > 0);
  expect(outcomes).toEqual(['completed']);
  expect(pageNames()).toEqual(['Home', 'Hub']);
  expect(sessions()).toMatchObject([{ endedBy: 'end' }]);
  expect(sessions()[0]?.takes.map(({ exerciseId }) => exerciseId)).toEqual([
    '0',
    '1',
    '1',
    '2',
    '3',
  ]);
  await pass(5);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

test.each(['left out', 'null', 'unknown'] as const)(
  'an assessment has its result where what nobody has promised is %s',
  async (form) => {
    const { outcomes } = await openPage({ prepare: () => unpromised.set(form) });
    await until(() => outcomes.length > 0);
    expect(outcomes).toEqual(['completed']);
    const shown = () =>
      getState().braskDomain?.sessionDataResultsState.selectedSessionDataResult?.id;
    await until(() => shown() === sessions()[0]?.id);
  },
);

test('whoever takes longer than a minute to level the phone goes on with what they have filmed', async () => {
  const { outcomes } = await openPage();
  await until(() => sessions()[0]?.takes.length === 3);
  for (const degrees of [60, 35, 50, 40]) {
    angle.lean(degrees);
    await pass(30);
  }
  press('Got it');
  angle.lean(20);
  await until(() => outcomes.length > 0);
  expect(outcomes).toEqual(['completed']);
  expect(sessions()).toMatchObject([{ endedBy: 'end' }]);
});

describe('who leaves is where they came from, and nothing remains', () => {
  const twice = (leave: () => void) => () => {
    leave();
    leave();
  };

  test.each<[Stage, string, () => void]>([
    ['levelling', 'by the cross', () => press('Close')],
    ['posing', "by the phone's back button, pressed twice", twice(systemBack.press)],
    ['exercising', 'by the cross', () => press('Close')],
    ['exercising', "by the phone's back button, pressed twice", twice(systemBack.press)],
  ])('while %s, %s', async (stage, _, leave) => {
    const { outcomes, pageNames } = await openPage();
    await untilSaid(STAGES[stage]);
    await until(() => sessions().length > 0);
    act(leave);
    await pass(5);
    expect(outcomes).toEqual(['canceled']);
    expect(pageNames()).toEqual(['Home', 'Hub']);
    expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel']);
    expect(remains()).toEqual(NOTHING_REMAINS);
  });

  test('when the page is closed from outside, without a word to anybody', async () => {
    const { outcomes, pageNames } = await openPage();
    await untilSaid(STAGES.exercising);
    act(back);
    await pass(5);
    expect([outcomes, pageNames()]).toEqual([[], ['Home', 'Hub', 'BraskSetupPage']]);
    expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel']);
    expect(remains()).toEqual(NOTHING_REMAINS);
  });
});

test.each([
  ['beneath another page', () => navigate('SettingsHelpPage'), 1],
  ['without its page', back, 0],
])('what is filmed goes up %s, and its result shows only on its page', async (_, leave, shown) => {
  const { outcomes, pageNames } = await openPage();
  await untilSaid(/^Sending your exercises/);
  act(leave);
  await until(() => sessions()[0]?.endedBy === 'end');
  await pass(5);
  expect(outcomes).toEqual([]);
  expect(remains()).toEqual(NOTHING_REMAINS);

  if (shown) act(back);
  await pass(5);
  expect(outcomes).toEqual(shown ? ['completed'] : []);
  expect(pageNames()).toEqual(['Home', 'Hub', ...(shown ? [] : ['BraskSetupPage'])]);
});

test('who closes the page once all is filmed loses nothing; deletion has a word of its own', async () => {
  const { outcomes, pageNames, unmount } = await openPage();
  await untilSaid(/^Sending your exercises/);
  network.goOffline();
  press('Close');
  await pass(1);
  expect(toastApi.get().toast.at(-1)?.toastID).toBe('capture_sending_goes_on');
  expect([outcomes, pageNames()]).toEqual([['canceled'], ['Home', 'Hub']]);
  await pass(60);
  network.goOnline();
  await until(() => sessions()[0]?.endedBy === 'end');
  const shown = () => getState().braskDomain?.sessionDataResultsState.selectedSessionDataResult?.id;
  await until(() => shown() === sessions()[0]?.id);
  unmount();

  await openPage();
  await untilSaid(/^Sending your exercises/);
  press('Delete what was filmed');
  press('Delete');
  await pass(5);
  expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel']);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

test('nobody is filmed beneath another page, and all begins anew above it', async () => {
  await openPage();
  await untilSaid(STAGES.exercising);
  act(() => navigate('SettingsHelpPage'));
  await pass(5);
  expect(remains()).toEqual(NOTHING_REMAINS);
  act(back);
  await untilSaid(STAGES.exercising);
  expect(sessions().map(({ endedBy }) => endedBy)).toEqual(['cancel', undefined]);
});

test('an empty room leads to the page that asks, with all that another try needs', async () => {
  const { pageInFront } = await openPage();
  await untilSaid(STAGES.levelling);
  person.stand('gone');
  await until(() => pageInFront().name === 'BraskCaptureTimeoutPage');
  expect(pageInFront().params).toEqual({
    showInstructions: false,
    assessmentEndCallback: expect.any(Function),
  });
  await pass(5);
  expect(remains()).toEqual(NOTHING_REMAINS);
});

test('an exercise that the service cannot read leads back to the set-up page below', async () => {
  const { pageNames, pageInFront, outcomes } = await openPage();
  simulatedMovement.failNextExercise('PersonNotVisible');
  await until(() => pageInFront().name === 'BraskSetupPage');
  expect(pageNames()).toEqual(['Home', 'Hub', 'BraskSetupPage']);
  expect(pageInFront().params).toMatchObject({ firstTimeUser: true, serverErrorModal: true });
  expect(outcomes).toEqual([]);
});

test('a missing network is told of when an exercise is to start, which begins once it is back', async () => {
  await openPage();
  await until(() => sessions()[0]?.takes.length === 1);
  network.goOffline();
  await untilSaid(/What you have done so far is kept/);
  press('Try again');
  await untilSaid(/Check your connection/);
  expect(screen.queryByText(/What you have done so far is kept/)).not.toBeNull();
  network.goOnline();
  await until(() => sessions()[0]?.takes.length === 2);
  expect(sessions()).toHaveLength(1);
});

test('each exercise is introduced to the end, and not again after an interruption', async () => {
  const { outcomes } = await openPage({ showInstructions: true });
  const films = () =>
    video
      .players()
      .map(({ uri }) => uri)
      .join();
  await until(() => films().includes('overhead-reach-introduction'));
  angle.lean(60);
  await untilSaid(/Your phone has moved/);
  angle.lean(20);
  await until(() => films().includes('overhead-reach-introduction'));
  await until(() => camera.status() === 'recording');
  expect(films()).toContain('overhead-reach-12s');
  angle.lean(60);
  await untilSaid(/Your phone has moved/);
  angle.lean(20);
  await untilSaid(/STARTING AGAIN/);
  expect(films()).toContain('overhead-reach-12s');
  await until(() => films().includes('single-leg-stand-introduction'));
  await until(() => outcomes.length > 0);
  expect(outcomes).toEqual(['completed']);
});

describe('an exercise that nobody can be shown ends the assessment with a word', () => {
  test.each([
    ['unknown', 'before anybody is filmed', 0],
    ['missing', 'as soon as it is to begin', 1],
  ] as const)('its film is %s: %s', async (trouble, _, exercisesFilmed) => {
    const { outcomes } = await openPage({
      prepare() {
        // The addresses of the films are valid for half an hour.
        vi.setSystemTime(Date.now() + (exercisesFilmed + 1) * ONE_HOUR_MS);
        simulatedExerciseCatalog.setFilmTrouble('Single leg stand', trouble);
      },
    });
    await until(() => outcomes.length > 0, 45);
    expect(outcomes).toEqual(['error']);
    expect(sessions().flatMap(({ takes }) => takes)).toHaveLength(exercisesFilmed);
  });
});
