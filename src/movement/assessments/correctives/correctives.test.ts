import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators, getState } from '#core/store';
import { ExerciseGroupType } from '#movement/for-workouts';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { storeDebugSettings } from '../../base/debugFlags';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { sessionDataActions } from '../history';
import {
  correctiveSessionActions,
  recommendationActions,
  storeRecommendedSetSkipInstructionsState,
} from './index';

const { loadCorrectiveExercisesAndMedia, onCorrectiveSessionEnded } = recommendationActions;

const group = {
  exerciseGroupId: 'set',
  title: 'Correctives',
  type: ExerciseGroupType.CORRECTIVE,
  exerciseIds: [],
  exercises: [],
};

const { network, storage } = simulatedPhone;
const movement = simulatedCloud.service('movement');
const storedEnds = () => storage.get(`outbox:movementEndedCorrectives:${MAYA}`);
const slice = () => getState().braskDomain;
const setsInStore = () => slice()?.recommendations.correctiveExercises ?? [];
const sessionsAtService = () => simulatedMovement.sessionsOf(MAYA);
const today = () => DateTime.now().toFormat('yyyy-MM-dd');

async function loadNewest() {
  simulatedMovement.addAssessments(MAYA, 2);
  const results = await sessionDataActions.loadSessionDataResults();
  const sets = results[0]?.sessionSummary.recommendedSets ?? [];
  return { results, sets };
}

beforeEach(startMovementStore);

test("this week's set comes first, the others by their titles, each with its films", async () => {
  const { results, sets } = await loadNewest();
  const weeklySet = simulatedMovement.weeklySetOf(MAYA);
  await storeRecommendedSetSkipInstructionsState(sets, true);
  await loadCorrectiveExercisesAndMedia(results);

  const [first, ...others] = setsInStore();
  expect(first?.id).toBe(weeklySet);
  expect(slice()?.recommendations.nextCorrectiveSetId).toBe(weeklySet);
  const titles = others.map(({ title }) => title);
  expect(titles).toHaveLength(2);
  expect(titles).toEqual(titles.toSorted());

  const media = slice()?.mediaState.correctiveExercisesMedia ?? [];
  for (const { id, exercises } of setsInStore()) {
    const known = exercises.filter(({ title }) => title !== 'Side plank');
    expect(media.filter(({ correctiveId }) => correctiveId === id)).toMatchObject(
      known.map(({ title, captureVideo }) => ({
        title,
        assetId: captureVideo.id,
        exerciseDuration: captureVideo.videoDurationSeconds,
      })),
    );
  }
});

test('sets play without introductions until the person wants them again', async () => {
  const { results, sets } = await loadNewest();
  const films = async () => {
    await loadCorrectiveExercisesAndMedia(results);
    const media = slice()?.mediaState.correctiveExercisesMedia ?? [];
    return media.slice(0, 2).map(({ exerciseDuration }) => exerciseDuration);
  };
  expect(await films()).toEqual([5, 10]);
  await storeRecommendedSetSkipInstructionsState(sets, true);
  expect(await films()).toEqual([10, 10]);
  await storeRecommendedSetSkipInstructionsState(sets, false);
  expect(await films()).toEqual([5, 10]);
});

test('of two loads the one that was asked for last stays', async () => {
  const { sets } = await loadNewest();
  const catalog = simulatedCloud.service('exerciseCatalog');
  const load = (withInstructions: boolean) =>
    recommendationActions.loadCorrectiveExercises(sets, { withInstructions });
  catalog.delay(50);
  const first = load(true);
  await vi.waitFor(() => expect(catalog.requests().length).toBeGreaterThan(0));
  catalog.delay(0);
  await Promise.all([first, load(false)]);
  expect(setsInStore()[0]?.exercises[0]?.instructionVideos).toEqual([]);
});

test('a developer gets every corrective there is', async () => {
  const { results } = await loadNewest();
  await storeDebugSettings({ flags: ['GET_ALL_CORRECTIVES'] });
  await loadCorrectiveExercisesAndMedia(results);
  await storeDebugSettings({ flags: [] });
  expect(setsInStore().map(({ id, title }) => `${id} ${title}`)).toEqual([
    'ALL_CORRECTIVES_0 EVERYTHING_A',
    'ALL_CORRECTIVES_1 EVERYTHING_B',
    'ALL_CORRECTIVES_2 EVERYTHING_B',
    'ALL_CORRECTIVES_3 EVERYTHING_B',
  ]);
});

test('a failed load is in the store, and keeps what was there', async () => {
  const { results } = await loadNewest();
  await loadCorrectiveExercisesAndMedia(results);
  const before = setsInStore();
  network.goOffline();
  await loadCorrectiveExercisesAndMedia(results);
  expect(slice()?.recommendations.correctiveExercisesError).toBeInstanceOf(Error);
  expect(slice()?.recommendations.isCorrectiveExercisesLoading).toBe(false);
  expect(setsInStore()).toBe(before);
});

test('who plays a set to its end has done today, and gets the next one in its week', async () => {
  const { results } = await loadNewest();
  await loadCorrectiveExercisesAndMedia(results);
  await sessionDataActions.loadAllCorrectiveDates();

  await correctiveSessionActions.startSession(group);
  recommendationActions.setJustCompletedCorrectiveSessionDate();
  await onCorrectiveSessionEnded();
  expect(toastApi.get().toast).toMatchObject([{ toastID: 'movement_session_done' }]);
  expect(sessionsAtService()).toMatchObject([{ type: 'CORRECTIVE', endedBy: 'end' }]);
  expect(slice()?.recommendations.correctiveSessionDates).toEqual([today()]);
  await sessionDataActions.loadAllCorrectiveDates({ fastCache: true });
  expect(slice()?.recommendations.correctiveSessionDates).toEqual([today()]);

  const [before] = setsInStore();
  simulatedMovement.moveToNextSet(MAYA);
  await correctiveSessionActions.startSession(group);
  await onCorrectiveSessionEnded();
  expect(setsInStore()[0]?.id).toBe(simulatedMovement.weeklySetOf(MAYA));
  expect(setsInStore()[0]?.id).not.toBe(before?.id);
});

test('a set that ends offline counts once the network is back', async () => {
  await correctiveSessionActions.startSession(group);
  network.goOffline();
  const ending = correctiveSessionActions.endSession();
  // The page closes, and an assessment begins.
  await correctiveSessionActions.cancelSession();
  expect(slice()?.movementSessionData).toBeNull();
  network.goOnline();
  await ending;
  expect(sessionsAtService()).toMatchObject([{ endedBy: 'end' }]);
});

test('a set that ends offline counts also after a restart, whatever begins next', async () => {
  const start = () =>
    launch(async () => {
      (await import('../../movement.fixtures')).initializeMovementStore();
      return (await import('./index')).correctiveSessionActions;
    });
  const before = await start();
  await before.startSession(group);
  network.goOffline();
  void before.endSession();
  await expect.poll(storedEnds).not.toBeNull();

  const next = await start();
  network.goOnline();
  await next.startSession(group);
  await next.sendEndedSessions();
  expect(sessionsAtService().map(({ endedBy }) => endedBy)).toEqual(['end', undefined]);
});

test.each([401, 403, 408, 429, 503])(
  'a set whose end is answered with %i counts once the service is well again',
  async (status) => {
    await correctiveSessionActions.startSession(group);
    vi.useFakeTimers({ shouldAdvanceTime: true });
    movement.refuse(status);
    await correctiveSessionActions.endSession();
    movement.recover();
    await vi.advanceTimersByTimeAsync(300_000);
    await vi.waitFor(() => expect(sessionsAtService()).toMatchObject([{ endedBy: 'end' }]));
  },
);

test('a set whose end is refused is told again at later starts', async () => {
  await correctiveSessionActions.startSession(group);
  movement.refuse(400);
  await correctiveSessionActions.endSession();
  movement.recover();
  await correctiveSessionActions.sendEndedSessions();
  expect(sessionsAtService()).toMatchObject([{ endedBy: 'end' }]);
});

test('a set whose end never gets through holds up no other', async () => {
  await correctiveSessionActions.startSession(group);
  const sessions = 'movement.simulated.test/session-orchestrator/v1/sessions';
  simulatedPhone.steps.refuse(`${sessions}/${sessionsAtService()[0]?.id}/end`);
  await correctiveSessionActions.endSession();
  await correctiveSessionActions.startSession(group);
  await correctiveSessionActions.endSession();
  expect(sessionsAtService().map(({ endedBy }) => endedBy)).toEqual([undefined, 'end']);
});

test.each([
  ['offline', () => network.goOffline(), () => network.goOnline()],
  ['while the service was ill', () => movement.refuse(503), () => movement.recover()],
])(
  'correctives that were done %s count for their own day, and disturb no assessment',
  async (...row) => {
    const [, causeTrouble, mend] = row;
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const day = today();
    causeTrouble();
    await expect(correctiveSessionActions.startSession(group)).rejects.toBeInstanceOf(Error);
    void correctiveSessionActions.endSession();
    await vi.waitFor(() => expect(storedEnds()).not.toBeNull());

    const assessment = { sessionId: 'assessment' };
    dispatch(getActionCreators().setMovementSessionData(assessment));
    vi.setSystemTime(Date.now() + 86_400_000);
    mend();
    await vi.advanceTimersByTimeAsync(300_000);
    await vi.waitFor(async () => {
      await sessionDataActions.loadAllCorrectiveDates();
      expect(slice()?.recommendations.manualAdherenceDates).toEqual([day]);
    });
    expect(slice()?.movementSessionData).toEqual(assessment);
  },
);

test('a session that is left is cancelled, also before the service has answered its start', async () => {
  await correctiveSessionActions.startSession(group);
  await correctiveSessionActions.cancelSession();
  const starting = correctiveSessionActions.startSession(group);
  await correctiveSessionActions.cancelSession();
  await starting;
  await vi.waitFor(() =>
    expect(sessionsAtService()).toMatchObject([{ endedBy: 'cancel' }, { endedBy: 'cancel' }]),
  );
  await expect(correctiveSessionActions.endSession()).rejects.toThrow('no corrective session');
});
