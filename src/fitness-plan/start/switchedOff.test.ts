import { expect, test, vi } from 'vitest';

import { PFP_FEATURE, setStoredFgsOverride } from '#fitness-plan/base';
import { fetchAllPfpData } from '#fitness-plan/data';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { Authentication } from '#platform/authentication';
import { simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { startPlan } from './startPlan';

const { notifications } = simulatedPhone;

// It follows the plan once a run, so this stands in a file of its own.
test('who no longer has the feature is reminded of nothing', async () => {
  await startPlanStore();
  notifications.setStatus('Authorized');
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await syncAndScheduleStateBasedNotifications();
  await vi.waitFor(() => expect(notifications.pending()).toHaveLength(7));

  // A restart forgets the phase too.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  await setStoredFgsOverride(PFP_FEATURE, 'DISABLED');
  await startPlan();
  await vi.waitFor(() => expect(notifications.pending()).toEqual([]));
});
