import { DateTime } from 'luxon';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import { pfpActionCreators } from '#fitness-plan';
import { commonActions } from '#fitness-plan/actions';
import { PFP_FEATURE, setStoredFgsOverride } from '#fitness-plan/base';
import { askForPlan } from '#fitness-plan/enrolment';
import { Authentication } from '#platform/authentication';
import { simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { initializePlanStore } from '../initializePlanStore.fixtures';
import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { startPlan } from './startPlan';

const { appState, clock, notifications } = simulatedPhone;

const planned = () =>
  notifications
    .pending()
    .map(({ dueTime }) => DateTime.fromMillis(dueTime, { zone: clock.timeZone() }).hour);

beforeAll(initializePlanStore);

beforeEach(async () => {
  await startPlanStore('BETA 3', { keepsStore: true });
  notifications.setStatus('Authorized');
  simulatedRecommendations.start(MAYA);
  await startPlan();
  await vi.waitUntil(() => planned().length === 7);
});

test('who no longer has the feature is reminded of nothing', async () => {
  // This change of person clears the phase, as a restart does.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  await setStoredFgsOverride(PFP_FEATURE, 'DISABLED');
  await startPlan();
  await vi.waitFor(() => expect(planned()).toEqual([]));
});

test("a plan's reminders go with it, also when home's cards hear first that it has ended", async () => {
  simulatedRecommendations.cancel(MAYA);
  // This clears the slice, as a restart does.
  dispatch(pfpActionCreators.initialize());
  expect(await askForPlan()).toBe('none');
  await startPlan();
  await vi.waitFor(() => expect(planned()).toEqual([]));
});

test('after a flight the reminders come in the morning and in the evening as before', async () => {
  appState.set('background');
  clock.setTimeZone('America/New_York');
  expect(planned()).toContain(2);
  appState.set('active');
  await vi.waitFor(() => expect(planned()).toEqual([18, 8, 8, 18, 8, 18, 18]));
});

test('who allows notifications again is reminded again from their return on', async () => {
  for (const [status, count] of [
    ['Denied', 0],
    ['Authorized', 7],
  ] as const) {
    appState.set('background');
    notifications.setStatus(status);
    appState.set('active');
    await vi.waitFor(() => expect(planned()).toHaveLength(count));
  }
});

test('who makes a plan and then allows notifications is reminded from their return on', async () => {
  simulatedRecommendations.cancel(MAYA);
  notifications.setStatus('Denied');
  await startPlan();
  await commonActions.createAndStoreFitnessProgram(simulatedRecommendations.usualChoices());
  appState.set('background');
  notifications.setStatus('Authorized');
  appState.set('active');
  await vi.waitFor(() => expect(planned()).toHaveLength(7));
});
