import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { fetchMostRecentScans } from '#body-scan';
import { dispatch, getActionCreators, getState } from '#core/store';
import {
  defaultDisplayOptions,
  getPfpDomain,
  getWobQuestDomain,
  RQuestionnaire,
} from '#fitness-plan';
import { updateIsIntakeInProgress } from '#fitness-plan/actions';
import { clearStoredFgsOverrides } from '#fitness-plan/base';
import { fetchAllPfpData } from '#fitness-plan/data';
import {
  cancelAllNotifications,
  syncAndScheduleStateBasedNotifications,
} from '#fitness-plan/reminders';
import { homePageManager } from '#home/feed';
import { loadSessionDataResults } from '#movement';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedMovement,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { initializePlanStore } from '../initializePlanStore.fixtures';
import { fitnessManifest, pfpManifest, wobQuestManifest } from '../manifest';
import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { startPlan } from './startPlan';

vi.mock(import('#fitness-plan/reminders'), () => ({
  cancelAllNotifications: vi.fn(async () => {}),
  syncAndScheduleStateBasedNotifications: vi.fn(async () => {}),
}));

const cancel = vi.mocked(cancelAllNotifications);
const plan = vi.mocked(syncAndScheduleStateBasedNotifications);
const service = simulatedCloud.service('recommendations');

beforeAll(() => {
  initializePlanStore();
  for (const manifest of [wobQuestManifest, fitnessManifest, pfpManifest]) manifest.initialize();
});

beforeEach(async () => {
  await startPlanStore('BETA 3', { keepsStore: true });
  cancel.mockClear();
  plan.mockClear();
});

const isActive = () => getPfpDomain().fitnessProgram?.status.isActive;

test('a plan brings its reminders and cards, and takes them with it when it ends elsewhere', async () => {
  const reloadCards = vi.spyOn(homePageManager, 'requestDataReload');
  simulatedRecommendations.start(MAYA);
  // The intake's summary was closed by a link.
  await updateIsIntakeInProgress(true);
  await startPlan();
  expect(isActive()).toBe(true);
  expect(plan).toHaveBeenCalledOnce();
  expect(cancel).not.toHaveBeenCalled();
  await fetchAllPfpData();
  // Home loads its cards by itself.
  expect(reloadCards).not.toHaveBeenCalled();

  simulatedRecommendations.cancel(MAYA);
  await startPlan();
  expect(isActive()).toBe(false);
  expect(plan).toHaveBeenCalledOnce();
  expect(cancel).toHaveBeenCalledOnce();
  expect(reloadCards).toHaveBeenCalledOnce();
  expect(getPfpDomain().miscFlags.isIntakeInProgress).toBe(false);
});

test('what a start without network lacks comes when the network is back', async () => {
  simulatedRecommendations.start(MAYA);
  simulatedPhone.network.goOffline();
  service.breakOff();
  await startPlan();
  expect(isActive()).toBeUndefined();
  expect(plan).not.toHaveBeenCalled();

  service.recover();
  simulatedPhone.network.goOnline();
  await vi.waitFor(() => expect(plan).toHaveBeenCalledOnce());
  expect(isActive()).toBe(true);
});

test('a plan whose gate has never answered comes with the network', async () => {
  await clearStoredFgsOverrides();
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  simulatedRecommendations.start(MAYA);
  simulatedPhone.network.goOffline();
  await startPlan();
  expect(isActive()).toBeUndefined();

  simulatedPhone.network.goOnline();
  await vi.waitFor(() => expect(plan).toHaveBeenCalledOnce());
  expect(isActive()).toBe(true);
  expect(getState().fitnessDomain?.displayOptions).not.toEqual(defaultDisplayOptions);
});

test('a new day is noticed when the application comes to the front', async () => {
  await startPlan();
  const count = service.requests().length;
  simulatedPhone.appState.set('background');
  simulatedPhone.appState.set('active');
  simulatedPhone.clock.set('2025-06-14T07:00');
  simulatedPhone.appState.set('background');
  simulatedPhone.appState.set('active');
  await vi.waitFor(() => expect(service.requests()).toHaveLength(count + 1));
});

test('a plan that begins or ends on another phone shows when the person is back after minutes', async () => {
  const comeBack = () => {
    simulatedPhone.appState.set('background');
    simulatedPhone.clock.jump(6 * ONE_MINUTE_MS);
    simulatedPhone.appState.set('active');
  };
  await startPlan();
  simulatedRecommendations.start(MAYA);
  comeBack();
  await vi.waitFor(() => expect(plan).toHaveBeenCalledOnce());
  expect(getPfpDomain().weeklyPlans.size).toBe(1);

  simulatedRecommendations.cancel(MAYA);
  comeBack();
  await vi.waitFor(() => expect(isActive()).toBe(false));
});

test('nothing of one person is left for the next', async () => {
  simulatedRecommendations.start(MAYA);
  await startPlan();
  const { setWobQuestQuestionnaireData, setDisplayOptions } = getActionCreators();
  dispatch(setWobQuestQuestionnaireData('goals', RQuestionnaire()));
  dispatch(setDisplayOptions({ fitnessPlan: { enableBottomSheet: true } }));

  await Authentication.setCurrentPersonId(THEO);
  expect(isActive()).toBeUndefined();
  expect(getWobQuestDomain().questionnaires.size).toBe(0);
  expect(getState().fitnessDomain?.displayOptions).toEqual(defaultDisplayOptions);
  await vi.waitFor(() => expect(cancel).toHaveBeenCalled());
});

test('a scan is no longer due once the service has it, whoever has waited for its result', async () => {
  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.moveBack(MAYA, 14);
  await startPlan();
  const nextDate = () => getPfpDomain().benchmarksRecommendations.nextBodyScanDate;
  expect(nextDate()).toBe('2025-06-13');

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  service.refuse(503);
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T10:00:00Z');
  await fetchMostRecentScans();
  await vi.advanceTimersByTimeAsync(2000);
  expect(nextDate()).toBe('2025-06-13');
  service.recover();
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(nextDate()).toBe('2025-06-27'));
});

test('an assessment that another phone has taken changes the reminders, and asks nobody', async () => {
  simulatedRecommendations.start(MAYA);
  await startPlan();
  plan.mockClear();
  simulatedMovement.addAssessments(MAYA, 1);
  await loadSessionDataResults();
  expect(plan.mock.calls).toEqual([[{ mayAsk: false }]]);
});

test('a start that finds another account takes the reminders back', async () => {
  await pfpManifest.lifecycleHandler.onLogout();
  expect(cancel).toHaveBeenCalledOnce();
});
