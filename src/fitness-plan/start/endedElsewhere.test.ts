import { expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import { pfpActionCreators } from '#fitness-plan';
import { askForPlan, fetchAllPfpData } from '#fitness-plan/data';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore } from '../plan.fixtures';
import { startPlan } from './startPlan';

const { notifications } = simulatedPhone;

// It follows the plan once a run, so this stands in a file of its own.
test("a plan's reminders go with it, also when home's cards hear first that it has ended", async () => {
  await startPlanStore();
  notifications.setStatus('Authorized');
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(notifications.pending()).not.toEqual([]));

  simulatedRecommendations.cancel(MAYA);
  // As a restart does.
  dispatch(pfpActionCreators.initialize());
  expect(await askForPlan()).toBe('none');
  await startPlan();
  await vi.waitFor(() => expect(notifications.pending()).toEqual([]));
});
