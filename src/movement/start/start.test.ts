import { beforeEach, describe, expect, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';
import { homePageManager } from '#home/feed';
import { braskInjectedMethods, ExerciseGroupType } from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled, launch } from '#simulator/testing';

import { sessionDataActions } from '../assessments/history';
import { clientConfigParams } from '../base/configuration';
import { storeDebugSettings } from '../base/debugFlags';
import { forgetSlice } from '../base/forgetSlice';
import { storedIsFirstTimeUser } from '../base/storedValues';
import { MAYA, startMovementStore, THEO } from '../movement.fixtures';
import { deleteOnAppDataDeletionRequested } from './deleteMovementData';
import { checkFtueLocalStateOrUpdateFromServerIfFirstInstall as checkIfFirstTime } from './firstTimeUser';
import {
  safeInitializeBraskDomainAfterLogin,
  safeInitializeBraskDomainLocally,
} from './startMovement';

const { build, files, log, metrics, steps, storage } = simulatedPhone;
const movement = simulatedCloud.service('movement');

const FILMS = '/documents/personFiles/account.MAYA/person-maya/movementTakes';

const newestId = () => simulatedMovement.resultsOf(MAYA)[0]?.id;
const known = () => getState().braskDomain;
const outcomes = () =>
  metrics.list('initializeBraskDomain.doneInitialization').map(({ value }) => value);

beforeEach(startMovementStore);

test('a start asks the services once home has shown, and then knows the latest result', async () => {
  simulatedMovement.addAssessments(MAYA);
  files.put(`${FILMS}/exercise_0/killed/1.mp4`, { size: 3 });
  const run = await launch(async () => ({
    ...(await import('#core/lifecycle')),
    ...(await import('#core/store')),
    ...(await import('../base/storedValues')),
    ...(await import('../movement.fixtures')),
    ...(await import('./startMovement')),
  }));
  run.initializeMovementStore();
  const start = run.safeInitializeBraskDomainAfterLogin();
  await vi.waitFor(() => expect(files.paths(FILMS)).toEqual([]));
  expect(await hasSettled(start)).toBe(false);
  expect(movement.requests()).toEqual([]);

  run.noteFirstFigures();
  await start;
  const state = run.getState().braskDomain;
  expect(state?.sessionDataResultsState.selectedSessionDataResult?.id).toBe(newestId());
  expect(state?.recommendations.correctiveExercises).not.toHaveLength(0);
  expect(state?.userGender).toBeDefined();
  expect(await run.storedSessionInit.read()).toBeGreaterThan(Date.now() - 10_000);
  expect(outcomes()).toEqual([1]);

  // The person signs in again, and their films are still there.
  files.put(`${FILMS}/exercise_0/own/1.mp4`, { size: 3 });
  const asked = movement.requests().length;
  await run.safeInitializeBraskDomainAfterLogin();
  expect(movement.requests()).toHaveLength(asked);
  expect(files.paths(FILMS)).toHaveLength(1);
});

test('a start without its services never rejects, and is counted as failed', async () => {
  noteFirstFigures();
  movement.refuse(400);
  await safeInitializeBraskDomainAfterLogin();
  expect(outcomes()).toEqual([0]);
  expect(log.messages({ level: 'error' }).join()).toContain(
    'error while initializing Brask domain',
  );
});

describe('whether somebody is new', () => {
  test('the phone remembers, and a developer may say otherwise', async () => {
    await storedIsFirstTimeUser.write(false);
    expect(await checkIfFirstTime()).toBe(false);
    await storeDebugSettings({ flags: ['OVERRIDE_FTUE_AS_TRUE'] });
    build.setType('debug');
    expect(await checkIfFirstTime()).toBe(true);
    build.setType('store');
    expect(await checkIfFirstTime()).toBe(false);
    expect(movement.requests()).toEqual([]);
  });

  test.each([
    [3, false],
    [0, true],
  ])('a new phone asks the service: %i results', async (results, answer) => {
    simulatedMovement.addAssessments(MAYA, results);
    expect(await Promise.all([checkIfFirstTime(), checkIfFirstTime()])).toEqual([answer, answer]);
    expect(await storedIsFirstTimeUser.read()).toBe(answer);
    // The whole list is still loading, and would reach the next test.
    await sessionDataActions.loadSessionDataResults();
  });

  test('without an answer nobody counts as new', async () => {
    movement.refuse(400);
    await expect(checkIfFirstTime()).rejects.toThrow('400');
    expect(await storedIsFirstTimeUser.read()).toBeNull();
  });

  test('nobody gets the answer of the person before', async () => {
    simulatedMovement.addAssessments(MAYA, 3);
    const late = Promise.allSettled([checkIfFirstTime()]);
    await Authentication.setCurrentPersonId(THEO);
    expect(await checkIfFirstTime()).toBe(true);
    await late;
    expect(await storedIsFirstTimeUser.read()).toBe(true);
  });
});

test("a developer's endpoint holds in their builds alone", async () => {
  const own = clientConfigParams.braskDomain;
  build.setType('debug');
  await storeDebugSettings({ flags: [], endpoint: { domain: 'beta.test/prod', apiKey: 'key' } });
  await safeInitializeBraskDomainLocally();
  expect([clientConfigParams.braskDomain, clientConfigParams.braskApiKey]).toEqual([
    'beta.test/prod',
    'key',
  ]);
  build.setType('store');
  await safeInitializeBraskDomainLocally();
  expect(clientConfigParams.braskDomain).toBe(own);
});

test('workouts can do correctives once the assessment has started', async () => {
  const { loadCorrectives, getCorrectiveExerciseGroups } = braskInjectedMethods;
  expect([await loadCorrectives(), getCorrectiveExerciseGroups()]).toEqual([undefined, undefined]);
  await safeInitializeBraskDomainLocally();
  expect(braskInjectedMethods.localSessionId).not.toBe('');
  await braskInjectedMethods.loadCorrectives();
  expect(movement.requests()).toEqual([]);
  expect(braskInjectedMethods.getCorrectiveExerciseGroups()).toBeUndefined();

  simulatedMovement.addAssessments(MAYA);
  noteFirstFigures();
  await safeInitializeBraskDomainAfterLogin();
  const [group] = braskInjectedMethods.getCorrectiveExerciseGroups() ?? [];
  expect(group).toMatchObject({ type: ExerciseGroupType.CORRECTIVE });
  if (!group) return;
  braskInjectedMethods.onCorrectiveSessionStarted(group);
  await vi.waitFor(() => expect(known()?.movementSessionData).toBeTruthy());
  await braskInjectedMethods.onCorrectiveSessionCanceled();
  await vi.waitFor(() =>
    expect(simulatedMovement.sessionsOf(MAYA)).toMatchObject([
      { type: 'CORRECTIVE', endedBy: 'cancel' },
    ]),
  );
});

test('a deletion takes what the last run knew along, also while that is being read', async () => {
  const KEPT = 'personRecord:movement.lastAnswer';
  simulatedMovement.addAssessments(MAYA);
  await sessionDataActions.loadSessionDataResults();
  await vi.waitFor(() => expect(storage.get(KEPT)).toContain(newestId()));
  await Authentication.setCurrentPersonId(THEO);
  forgetSlice();
  await Authentication.setCurrentPersonId(MAYA);

  const stop = steps.stopAfter(`KeyValueStore.getItem ${KEPT}`);
  const loading = sessionDataActions.loadSessionDataResults().catch(() => {});
  await stop.reached;
  const deleting = deleteOnAppDataDeletionRequested('Brask');
  stop.goOn();
  await Promise.all([deleting, loading]);
  expect(known()?.sessionDataResultsState.sessionDataResults).toBeUndefined();
  expect(storage.get(KEPT) ?? '').not.toContain('newestResults');
});

test('home deals its cards anew once all assessments are deleted', async () => {
  const reload = vi.spyOn(homePageManager, 'requestDataReload');
  await deleteOnAppDataDeletionRequested('VBC');
  expect(reload).not.toHaveBeenCalled();
  await deleteOnAppDataDeletionRequested('Brask');
  expect(reload).toHaveBeenCalledOnce();
});
