import { act, fireEvent, screen, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import {
  letTimePass,
  openPage,
  restartApplication,
  seeHome,
  startApplication,
} from '#simulator/testing';

const { appState, authentication, band, clock, network, steps, video } = simulatedPhone;
const service = simulatedCloud.service('healthData');

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const sessions = () => simulatedHealthData.sessionsOf('person-maya');
const minutesOf = ({ startTime, endTime }: { startTime: string; endTime: string }) =>
  Math.round((Date.parse(endTime) - Date.parse(startTime)) / 60_000);

async function press(name: string) {
  fireEvent.click(await screen.findByRole('button', { name, busy: false }));
  await pass(500);
}

/** Opens the running workout's page. */
async function train(minutes: number) {
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByRole('button', { name: 'Pause' });
  await pass(1000);
  clock.jump(minutes * 60_000);
}

const setTimersForward = () => vi.useFakeTimers({ shouldAdvanceTime: true });

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a run that is paused, and ended after the shower, was over at its pause', async () => {
  setTimersForward();
  await startApplication();
  await train(20);
  await press('Pause');
  clock.jump(2 * 60 * 60_000);
  await press('End workout');
  await pass(15_000);

  const [run, ...others] = sessions();
  expect(others).toEqual([]);
  expect(run?.activityPause).toEqual([]);
  expect(run && minutesOf(run)).toBe(20);
});

/** Simulated minutes pass faster than the application's code loads, so this waits for all of it. */
async function startInFull() {
  setTimersForward();
  await startApplication();
  await seeHome();
  await letTimePass(1000);
}

/** Puts the phone into a pocket. Each act follows after this number of minutes. */
async function spendInPocket(...acts: [number, () => unknown][]) {
  for (const [minutes, perform] of acts) {
    act(() => appState.set('background'));
    clock.jump(minutes * 60_000);
    act(() => void perform());
    await pass(1000);
  }
  act(() => appState.set('active'));
  await pass(1000);
}

/** The stored workouts, with their times in minutes after the start. */
function storedWorkouts() {
  return sessions().map(({ startTime, endTime, activityPause }) => {
    const minutesTo = (time: string | null) => minutesOf({ startTime, endTime: time ?? '' });
    return {
      end: minutesTo(endTime),
      pauses: (activityPause ?? []).map((pause) => [
        minutesTo(pause.pauseStartTime),
        minutesTo(pause.pauseEndTime),
      ]),
    };
  });
}

test.each([
  ['looked at in the pause', () => appState.set('active'), [20, 30]],
  // The band tells how long a workout was paused, but not when.
  ['in the pocket throughout', () => {}, [40, 50]],
])('a workout on the band has its end and its pause, with the phone %s', async (_, look, pause) => {
  await startInFull();
  await spendInPocket(
    [0, () => band.startWorkout()],
    [20, () => band.pauseWorkout()],
    [5, look],
    [5, () => band.resumeWorkout()],
    [20, () => band.stopWorkout()],
  );
  await pass(15_000);
  expect(storedWorkouts()).toEqual([{ end: 50, pauses: [pause] }]);
});

test('a workout that the band did alone is stored once the phone is back', async () => {
  await startInFull();
  act(() => band.leaveReach());
  await spendInPocket(
    [1, () => band.startWorkout()],
    [20, () => band.pauseWorkout()],
    [10, () => band.resumeWorkout()],
    [20, () => band.stopWorkout()],
    [5, () => band.enterReach()],
  );
  await pass(15_000);
  expect(storedWorkouts()).toEqual([{ end: 50, pauses: [[20, 30]] }]);
});

test('a run that begins on the way into the pocket has all its minutes', async () => {
  setTimersForward();
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByText('Get ready...');
  await spendInPocket([45, () => {}]);
  await press('Pause');
  await press('End workout');
  await pass(15_000);
  expect(storedWorkouts()).toEqual([{ end: 45, pauses: [] }]);
});

test('the next workout on the band goes on, though the last was saved out of reach', async () => {
  setTimersForward();
  await startApplication();
  await train(20);
  await press('Pause');
  service.delay(5000);
  await press('End workout');
  act(() => band.leaveReach());
  await pass(30_000);
  service.recover();

  act(() => void band.startWorkout('Yoga'));
  clock.jump(10 * 60_000);
  act(() => band.enterReach());
  await pass(30_000);
  expect(band.workout()).toMatchObject({ state: 'Active', activityType: 'Yoga' });
  expect(sessions()).toMatchObject([{}, { sessionSubtype: 'Yoga' }]);
});

test.each([
  ['in the same run', async () => {}],
  ['after a restart', restartApplication],
])('a removal that waited for the network waits for the workout too, %s', async (_, goOn) => {
  const click = async (name: string | RegExp, role = 'button') =>
    userEvent.click(await screen.findByRole(role, { name, busy: false }));
  await startApplication();
  await click('Settings', 'tab');
  await openPage('DevicePage');
  await click('Remove and sign out');
  act(() => network.goOffline());
  const sheet = await screen.findByRole('dialog');
  await userEvent.click(within(sheet).getByRole('button', { name: 'Remove and sign out' }));
  await click(/^ok$/i);

  setTimersForward();
  await train(20);
  await goOn();

  act(() => network.goOnline());
  await pass(60_000);
  expect(band.isPaired()).toBe(true);
  await press('Pause');
  await press('End workout');
  await screen.findByRole('button', { name: 'Sign in' });
  expect(band.isPaired()).toBe(false);
  expect(authentication.signedInAccount()).toBeUndefined();
  expect(sessions()).toHaveLength(1);
});

test('a workout on the band ends with its removal, as nobody else could end it', async () => {
  setTimersForward();
  await startApplication();
  act(() => void band.startWorkout());
  await vi.waitFor(() => expect(sessions()).toHaveLength(1));
  clock.jump(20 * 60_000);
  const { deregisterDevice } = await import('#connectivity/removal');
  const { deviceType: namespace, serialNumber: identifier } = band;
  await act(() => deregisterDevice('Orvel Band', { namespace, identifier }));
  clock.jump(5 * 60 * 60_000);
  await pass(90_000);
  expect(sessions().map(minutesOf)).toEqual([20]);
});

test('a band that is paired again measures the workout that runs, and none from before', async () => {
  setTimersForward();
  await startApplication();
  const { setStoredAccessory, unpairStoredAccessory } = await import('#connectivity/accessory');
  async function pairAgain() {
    await act(unpairStoredAccessory);
    await pass(15_000);
    band.pair();
    await act(() => setStoredAccessory(band.accessory));
    await pass(1000);
    return band.state().states.ExerciseProfile;
  }

  act(() => void band.startWorkout());
  await vi.waitFor(() => expect(sessions()).toHaveLength(1));
  act(() => band.leaveReach());
  expect(await pairAgain()).toBe(0);

  await train(20);
  expect(await pairAgain()).not.toBe(0);
});

const seeTile = async (name: RegExp) =>
  expect(await screen.findAllByRole('button', { name })).toHaveLength(1);

async function runWithPause() {
  await train(20);
  await press('Pause');
  clock.jump(60 * 60_000);
  await press('Resume');
  clock.jump(10 * 60_000);
  await press('Pause');
  // Offline, the workout's page only has what the phone knows.
  act(() => network.goOffline());
  await press('End workout');
  const caption = await screen.findByText('Active time');
  expect(caption.parentElement?.textContent).toMatch(/^30 min/);
  act(() => network.goOnline());
}

async function danceWithFilm() {
  await openPage('MyLabsWorkoutDetailPage', { contentId: 'workout-disco-beginner' });
  await press('Get started');
  await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  clock.jump(4 * 60_000);
  await spendInPocket([180, () => {}]);
  await press('Play');
  clock.jump(6 * 60_000);
}

test.each([
  ['30 minutes of running with an hour of pause', runWithPause, 'Running', 30],
  ['10 minutes of dancing with three hours elsewhere', danceWithFilm, 'Dancing', 10],
])('%s are told without that', async (_, workOut, name, minutes) => {
  setTimersForward();
  await startApplication();
  await workOut();
  await pass(15_000);
  await openPage('ActivityPage');
  await seeTile(new RegExp(`^${name}, ${minutes} minutes`));

  await restartApplication();
  const card = await screen.findByTestId('activity-workout-card');
  expect(card.textContent).toContain(`pts${minutes} min`);
});

/** The workout's beginning has reached the service, but its end hasn't. */
async function trainIntoCellar() {
  setTimersForward();
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByRole('button', { name: 'Pause' });
  await vi.waitFor(() => expect(sessions()).toHaveLength(1), 10_000);
  act(() => network.goOffline());
  clock.jump(20 * 60_000);
  await press('Pause');
  await press('End workout');
  await pass(15_000);
}

async function returnOnline() {
  act(() => network.goOnline());
  await pass(30_000);
}

test('a workout without a network is in its day, also after a restart, and once when it is stored', async () => {
  setTimersForward();
  await startApplication();
  act(() => network.goOffline());
  await train(20);
  await press('Pause');
  await press('End workout');
  await pass(15_000);
  await openPage('ActivityPage');
  await seeTile(/^Running, 20 minutes/);

  await restartApplication();
  await pass(10_000);
  await screen.findByTestId('activity-workout-card');
  await openPage('ActivityPage');
  await seeTile(/^Running, 20 minutes/);

  await returnOnline();
  expect(sessions()).toHaveLength(1);
  await seeTile(/^Running, 20 minutes, \d/);
});

test('what the service knew of a beginning is not told as the whole workout', async () => {
  await trainIntoCellar();
  await screen.findByText("You're offline");
  expect(screen.queryAllByText(/^0( |$)/)).toEqual([]);

  await openPage('ActivityPage');
  await seeTile(/^Running, 20 minutes$/);
  await returnOnline();
  await seeTile(/^Running, 20 minutes, \d/);
});

test('a finished workout says that the phone is offline for as long as it is', async () => {
  await trainIntoCellar();
  await screen.findByText("You're offline");
  screen.getByRole('heading', { name: 'Workout summary' });
  service.delay(5000);
  act(() => network.goOnline());
  await screen.findByText("Your workout isn't saved online yet");
  screen.getByRole('heading', { name: 'Workout summary' });
});

async function changeToRowing() {
  await openPage('ActivityPage');
  fireEvent.click(await screen.findByRole('button', { name: /^Running, 20 minutes/ }));
  fireEvent.click(await screen.findByRole('button', { name: /Change it$/ }));
  fireEvent.click(await screen.findByRole('radio', { name: 'Rowing' }));
  await screen.findByRole('heading', { name: 'Rowing' });
}

test('a workout is changed while it waits, and the service gets it so', async () => {
  await trainIntoCellar();
  await changeToRowing();

  await restartApplication();
  await openPage('ActivityPage');
  await seeTile(/^Rowing, 20 minutes/);
  await returnOnline();
  expect(sessions()).toMatchObject([{ sessionSubtype: 'Rowing' }]);
  await seeTile(/^Rowing, 20 minutes/);
});

test('a change that a full phone never wrote takes no workout with it', async () => {
  await trainIntoCellar();
  steps.refuse('KeyValueStore.setItem');
  steps.refuse('KeyValueStore.setMany');
  await changeToRowing();
  await pass(1000);

  await restartApplication();
  await returnOnline();
  expect(sessions().map(minutesOf)).toEqual([20]);
});

test('a pull on the page of a workout that was changed while it waited sends it', async () => {
  await trainIntoCellar();
  await changeToRowing();
  service.refuse(503);
  await returnOnline();
  service.recover();
  await press('Refresh');
  await pass(5000);
  expect(sessions()).toMatchObject([{ sessionSubtype: 'Rowing' }]);
});

test('a workout that is deleted while it waits never comes back', async () => {
  await trainIntoCellar();
  await openPage('ActivityPage');
  fireEvent.click(await screen.findByRole('button', { name: /^Running, 20 minutes/ }));
  await press('Delete workout');
  await press('Delete');
  await screen.findByText('The workout is deleted.');

  await restartApplication();
  await openPage('ActivityPage');
  await screen.findByTestId('activity-landing-page');
  expect(screen.queryByRole('button', { name: /^Running, / })).toBeNull();
  await returnOnline();
  expect(sessions()).toEqual([]);
  expect(screen.queryByRole('button', { name: /^Running, / })).toBeNull();
});

test('who has no band keeps what they followed on film', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startApplication();
  await openPage('MyLabsWorkoutDetailPage', { contentId: 'workout-disco-beginner' });
  await userEvent.click(await screen.findByRole('button', { name: 'Get started' }));
  await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  act(() => video.playOn(601));
  await vi.waitFor(() =>
    expect(sessions()).toMatchObject([
      {
        labsHealthContentId: 'workout-disco-beginner',
        dataSource: { type: 'Rivuze', identifier: '' },
      },
    ]),
  );
});
