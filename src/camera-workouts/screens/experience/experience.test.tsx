import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { FlowDirector } from '#camera-workouts/engine';
import { mockCatalogWorkoutJS, mockCheckInCatalog } from '#camera-workouts/samples';
import { areWorkoutPreconditionsSatisfied, getAiwState } from '#camera-workouts/slice';
import { back, navigate } from '#core/navigation';
import { aiwManifest } from '#manifest/camera-workouts';
import { setClient } from '#platform/media-metadata';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';

const { appState, camera, permissions, person, screen: phoneScreen } = simulatedPhone;

// Loading code, signatures and checksums need real time.
const realTimeout = setTimeout;
const STEP_MS = 250;

const getExperience = () => getAiwState().experienceState;

/** Lets fake time pass until the condition is true, while the person acts. */
async function until(isSo: () => unknown) {
  for (let passed = 0; !isSo(); passed += STEP_MS) {
    if (passed > 120_000) throw new Error(`It isn't so: ${String(isSo)}`);
    await act(() => vi.advanceTimersByTimeAsync(STEP_MS));
    await new Promise((resolve) => void realTimeout(resolve));
  }
}

/** Starts a workout like the entry page. The cards before the leveler are skipped. */
async function start(contentMetadata: object) {
  const handBack = { onWorkoutCompleted: vi.fn(), onWorkoutCanceled: vi.fn() };
  const pages = { ...aiwManifest.pages, AiwSetupPages: { screen: () => null } };
  await renderPages(
    pages,
    'AiwIngressPage',
    { contentId: 'content', contentMetadata, ...handBack },
    { slices: { aiwDomain: aiwManifest }, beneath: ['Programs'] },
  );
  await until(() => getExperience().experienceStage === 'SETUP_PAGE');
  await until(() => areWorkoutPreconditionsSatisfied(getExperience()));
  act(() => FlowDirector.instance?.finishedSubFlow('SETUP_PAGE'));
  await act(() => vi.dynamicImportSettled());
  await until(() => screen.queryByTestId('Leveler'));
  return handBack;
}

const press = (name: string) =>
  act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
  // The window is in landscape, as in a workout.
  resizeWindow({ width: 844, height: 390 });
  setClient();
  permissions.set('camera', 'granted');
});
afterEach(async () => {
  vi.useRealTimers();
  await act(async () => FlowDirector.instance?.exit('EXIT'));
});

test('an interactive workout: into the picture, counted, paused, and left', async () => {
  person.stand('gone');
  const { onWorkoutCanceled } = await start(mockCatalogWorkoutJS);
  await until(() => screen.queryByText(/^Step back/));
  person.obey();
  await until(() => screen.queryByText(/^Good. Stay there/));

  await until(() => screen.queryByRole('button', { name: 'Skip' }));
  await press('Skip');
  expect(getExperience().experienceStage).toBe('WORKOUT_OVERVIEW');

  await until(() => screen.queryByLabelText('2 of 5 repetitions'));
  await press('Pause workout');
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  screen.getByLabelText('2 of 5 repetitions');
  await press('Continue');
  await until(() => screen.queryByLabelText('5 of 5 repetitions'));
  await until(() => screen.queryByRole('button', { name: 'Pause workout' }));
  await press('Pause workout');
  await press('Exit workout');
  await until(() => onWorkoutCanceled.mock.lastCall);
  expect(onWorkoutCanceled).toHaveBeenCalledOnce();
});

test('a workout pauses beneath another page, and is handed back when its page is taken away', async () => {
  const { onWorkoutCanceled, onWorkoutCompleted } = await start(mockCatalogWorkoutJS);
  await until(() => screen.queryByLabelText('2 of 5 repetitions'));
  // As for Android's prompt for the camera.
  act(() => appState.set('background'));
  expect(phoneScreen.orientation()).toBe('landscapeRight');
  act(() => appState.set('active'));

  act(() => navigate('AiwDetailsPage'));
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  expect([camera.status(), phoneScreen.orientation()]).toEqual(['off', 'portrait']);

  act(back);
  screen.getByLabelText('2 of 5 repetitions');
  await press('Continue');
  await until(() => screen.queryByLabelText('4 of 5 repetitions'));
  act(back);
  expect(phoneScreen.orientation()).toBe('portrait');
  await until(() => !FlowDirector.instance);
  const handedBack = [...onWorkoutCanceled.mock.calls, ...onWorkoutCompleted.mock.calls];
  expect(handedBack).toHaveLength(1);
});

test("a check-in: the film's parts are named, and what is done in them is counted", async () => {
  const { onWorkoutCompleted } = await start(mockCheckInCatalog);
  for (const part of ['Intro', 'Warmup', 'Round 1']) await until(() => screen.queryByText(part));
  expect(screen.queryByText('Warmup')).toBeNull();
  await until(() => screen.queryByTestId('CheckInRepCount')?.textContent === '2reps');
  await until(() => !screen.queryByTestId('CheckInRepCount'));
  await until(() => screen.queryByText('Round 2'));
  await until(() => onWorkoutCompleted.mock.lastCall);
  expect(onWorkoutCompleted).toHaveBeenCalledWith(expect.objectContaining({ adhered: true }));
});
