import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { rememberWorkoutOwner, type WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { usePageHandle, usePageParams } from '#core/navigation';
import { singletonLiveWorkoutApiManager as liveWorkouts } from '#live-workout';
import {
  braskInjectedMethods,
  ExerciseGroupType,
  MeasurmentType,
  WARMUP_COOLDOWN_COHORTIX,
  type ExerciseGroup,
} from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData, simulatedHealthSessions } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore, THEO } from '../programs.fixtures';
import MyLabsCheckInWorkoutDetailPage from './MyLabsCheckInWorkoutDetailPage';
import MyLabsInteractiveWorkoutDetailPage from './MyLabsInteractiveWorkoutDetailPage';
import MyLabsWorkoutDetailPage from './MyLabsWorkoutDetailPage';
import MyLabsWorkoutInProgressPage from './MyLabsWorkoutInProgressPage';

const DISCO = 'workout-disco-beginner';
const FILM_MS = 601_000;
const { analytics, band, clock, experiments, network, storage, systemBack, video } = simulatedPhone;

const createCallbacks = () => ({
  onWorkoutCancel: vi.fn(),
  onWorkoutComplete: vi.fn(),
  onWorkoutDetailsAvailable: vi.fn(),
});
let callbacks = createCallbacks();
/** Lists the callbacks in the order of their calls. */
const heard = () =>
  Object.entries(callbacks)
    .flatMap(([name, { mock }]) => mock.invocationCallOrder.map((order) => ({ name, order })))
    .toSorted((a, b) => a.order - b.order)
    .map(({ name }) => name);

/** The result that the camera workout reports when its page is pressed. */
let cameraResult: WorkoutCompletionResult | undefined;

function Ingress() {
  const { onWorkoutCompleted, onWorkoutCanceled } = usePageParams<'AiwIngressPage'>();
  const { goBack } = usePageHandle();
  function end() {
    goBack();
    if (cameraResult) onWorkoutCompleted(cameraResult);
    else onWorkoutCanceled?.({ adhered: false, mediaProgressMetadataMap: new Map() });
  }
  return <button onClick={end}>End</button>;
}

const pages = {
  MyLabsWorkoutDetailPage: { screen: MyLabsWorkoutDetailPage },
  MyLabsInteractiveWorkoutDetailPage: { screen: MyLabsInteractiveWorkoutDetailPage },
  MyLabsCheckInWorkoutDetailPage: { screen: MyLabsCheckInWorkoutDetailPage },
  MyLabsWorkoutInProgressPage: { screen: MyLabsWorkoutInProgressPage },
  AiwIngressPage: { screen: Ingress },
};

const open = (page = 'MyLabsWorkoutDetailPage', contentId = DISCO) =>
  renderPages(
    pages,
    page,
    { contentId, workoutEventCallbacks: callbacks },
    { keepsStore: true, beneath: ['HubPageRoute'], otherPages: ['ActivitySessionDetailsPage'] },
  );

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const done = () => simulatedHealthSessions.healthSessionsOf(MAYA).map(({ contentId }) => contentId);
const sessions = () => simulatedHealthData.sessionsOf(MAYA);

async function begin() {
  await press('Get started');
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
}

/** Watches the film. The player reports its position a moment later. */
async function watch(seconds: number) {
  const before = video.players()[0]?.position ?? 0;
  video.playOn(seconds);
  const position = () => video.players()[0]?.position;
  await waitFor(() => expect(position()).toBeGreaterThan(before + seconds));
}

async function leave() {
  systemBack.press();
  await press(/^leave workout$/i);
}

beforeEach(async () => {
  await startProgramsStore();
  // The service accepts no workouts from people without a band.
  band.pair();
  callbacks = createCallbacks();
  cameraResult = undefined;
  while (toastApi.get().toast.length > 0) toastApi.pop();
  return () => liveWorkouts.stopLiveWorkout();
});

test('whoever leaves early is asked first, and the workout is not done', async () => {
  const { pageInFront } = await open();
  await begin();
  await watch(500);
  systemBack.press();
  await press(/^keep going$/i);
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

  await leave();
  await waitFor(() => expect(pageInFront().name).toBe('MyLabsWorkoutDetailPage'));
  expect(heard()).toEqual(['onWorkoutCancel']);
  expect(done()).toEqual([]);
  expect(screen.queryByText('Completed')).toBeNull();
});

test('who has only had a look has no activity, and who has danced for a while keeps it', async () => {
  await open();
  await begin();
  await waitFor(() => expect(sessions()).toHaveLength(1));
  await leave();
  await waitFor(() => expect(sessions()).toEqual([]));

  await begin();
  await waitFor(() => expect(sessions()).toHaveLength(1));
  systemBack.press();
  const leaving = await screen.findByRole('button', { name: /^leave workout$/i });
  await waitFor(() => expect(video.players()).toMatchObject([{ status: 'paused' }]));
  clock.jump(120_000);
  fireEvent.click(leaving);
  await waitFor(() => expect(sessions(), 'a pause is no activity').toEqual([]));

  await begin();
  clock.jump(120_000);
  await leave();
  await waitFor(() => expect(heard()).toEqual(Array(3).fill('onWorkoutCancel')));
  await waitFor(() => expect(sessions()).toHaveLength(1));
});

test('a film seen to its end is a workout with its session, and the caller hears it once', async () => {
  const { pageInFront } = await open();
  await begin();
  clock.jump(FILM_MS);

  const sheet = within(await screen.findByRole('dialog'));
  await sheet.findByText('This week');
  await waitFor(() => expect(done()).toEqual([DISCO]));
  await waitFor(() => expect(heard()).toEqual(['onWorkoutComplete', 'onWorkoutDetailsAvailable']));
  const [session] = sessions();
  expect(session).toMatchObject({ activitySessionOrigin: 'Playback', sessionSubtype: 'Dancing' });
  expect(callbacks.onWorkoutDetailsAvailable).toHaveBeenCalledWith(session?.id, true);

  fireEvent.click(await sheet.findByRole('button', { name: 'Done' }));
  await screen.findByText('Completed');
  await begin();
  clock.jump(FILM_MS);
  // The link of the first results may still be sliding out.
  await waitFor(() => expect(pageInFront().name).toBe('MyLabsWorkoutDetailPage'));
  const link = await screen.findByRole('link', { name: 'View activity details' });
  await waitFor(() => expect(link.getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(link);
  await waitFor(() => expect(pageInFront().name).toBe('ActivitySessionDetailsPage'));
  expect(heard()).toHaveLength(2);
});

test('nine tenths of the film are enough', async () => {
  await open();
  await begin();
  await watch(545);
  await leave();
  await waitFor(() => expect(done()).toEqual([DISCO]));
  expect(callbacks.onWorkoutCancel).not.toHaveBeenCalled();
});

test('who has done it keeps a workout that ends when somebody else is there, who hears nothing', async () => {
  await open();
  await begin();
  await watch(545);
  await Authentication.setCurrentPersonId(THEO);
  await leave();
  await waitFor(() =>
    expect(storage.get(`outbox:labHealthSessions:${MAYA}`)).toContain(`"contentId":"${DISCO}"`),
  );
  expect(simulatedHealthSessions.healthSessionsOf(THEO)).toEqual([]);
  expect(heard()).toEqual([]);
  expect(screen.queryByText('This week')).toBeNull();
  expect(screen.queryByText('Completed')).toBeNull();
});

test('exercises can be added before and after a workout, and count for the assessment alone', async () => {
  const film = (id: string): ExerciseGroup => ({
    exerciseGroupId: 'group',
    title: 'Correctives',
    type: ExerciseGroupType.CORRECTIVE,
    exerciseIds: [id],
    exercises: [
      {
        title: 'Squat',
        type: 'Squat',
        subtype: 'Front',
        measurement: {
          type: MeasurmentType.TIME_BASED,
          typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 9000 },
        },
        captureVideo: { id },
        instructionVideos: [],
      },
    ],
  });
  const before = { ...braskInjectedMethods };
  const [onCorrectiveSessionStarted, onCorrectiveSessionCanceled] = [
    vi.fn(),
    vi.fn(async () => {}),
  ];
  Object.assign(braskInjectedMethods, {
    getCorrectiveExerciseGroups: () => [film('orvel.media.content.squat-100s')],
    onCorrectiveSessionStarted,
    onCorrectiveSessionCanceled,
  });
  experiments.setTreatment(WARMUP_COOLDOWN_COHORTIX, 'T1');

  await open();
  fireEvent.click(await screen.findByRole('checkbox', { name: 'Warmup' }));
  fireEvent.click(await screen.findByRole('checkbox', { name: 'Cooldown' }));
  await begin();
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(3));
  await watch(91);
  await leave();
  await waitFor(() => expect(heard()).toEqual(['onWorkoutCancel']));
  expect(onCorrectiveSessionStarted).toHaveBeenCalledOnce();
  expect(onCorrectiveSessionCanceled).toHaveBeenCalledOnce();
  Object.assign(braskInjectedMethods, before);
});

test('a live workout that runs already counts, and goes on', async () => {
  const running = liveWorkouts.startLiveWorkout('Running', 'ActivityDomain');
  await open();
  await begin();
  clock.jump(FILM_MS);
  await waitFor(() => expect(heard()).toEqual(['onWorkoutComplete']));

  const id = running.type === 'Failure' ? undefined : running.currentLiveWorkout.sessionID;
  expect(await liveWorkouts.stopLiveWorkout(id)).not.toMatchObject({ type: 'Failure' });
  await waitFor(() => expect(callbacks.onWorkoutDetailsAvailable).toHaveBeenCalledWith(id, true));
  expect(sessions()).toHaveLength(1);
});

test('without a network, or a catalog that answers, the page says so', async () => {
  const catalog = simulatedCloud.service('programCatalog');
  catalog.refuse(400);
  await open();
  const tryAgain = await screen.findByRole('button', { name: /try again/i });
  const shown = analytics.events().map(({ attributes }) => attributes.objectName);
  expect(shown).toContain('labs_workout_detail_page_view');
  catalog.recover();
  fireEvent.click(tryAgain);
  await screen.findByRole('button', { name: 'Get started' });

  network.goOffline();
  await press('Get started');
  await waitFor(() => expect(toasts()).toEqual(['NoInternetStartWorkout']));
  expect(video.players()).toEqual([]);
});

test.each([
  ['MyLabsInteractiveWorkoutDetailPage', 'sample-interactive', 'AI_WORKOUT'],
  ['MyLabsCheckInWorkoutDetailPage', 'sample-check-in', 'CHECK_IN_WORKOUT'],
])('%s tells how it went before the camera', async (page, contentId, contentType) => {
  await open(page, contentId);
  await press('Get started');
  await press('End');
  await waitFor(() => expect(heard()).toEqual(['onWorkoutCancel']));

  cameraResult = {
    owner: rememberWorkoutOwner(),
    startTime: DateTime.now().minus({ minutes: 5 }),
    endTime: DateTime.now(),
    adhered: true,
    instanceMetadata: {},
    mediaProgressMetadataMap: new Map(),
    resultsModal: ({ healthSession }) => <>{healthSession ? 'No points' : 'Loading'}</>,
  };
  await press('Get started');
  await press('End');
  await screen.findByText('No points');
  await waitFor(() =>
    expect(simulatedHealthSessions.healthSessionsOf(MAYA)).toMatchObject([{ contentType }]),
  );
  expect(heard()).toEqual(['onWorkoutCancel', 'onWorkoutComplete']);
});
