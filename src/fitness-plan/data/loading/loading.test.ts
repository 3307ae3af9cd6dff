import { DateTime } from 'luxon';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import { getPfpDomain, pfpActionCreators, type PfpAdherenceRecord } from '#fitness-plan';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';

import {
  askForPlan,
  dropLoadsUnderWay,
  fetchAllPfpData,
  fetchAndStoreAdherence,
  fetchAndStoreFitnessProgram,
  fetchAndStoreWeeklyPlan,
  fetchPFPDataIfOutdated,
  safelyCheckUserHasActivePlan,
} from '..';
import { MAYA, startPlanStore, THEO } from '../../plan.fixtures';

const service = simulatedCloud.service('recommendations');
const catalog = simulatedCloud.service('programCatalog');

const requests = (path: string) => service.requests.filter(({ url }) => url.includes(path));

beforeEach(() => startPlanStore());
afterEach(() => vi.useRealTimers());

test('a running program brings its week, its workouts and the next measurements', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();

  const plan = getPfpDomain();
  expect(plan.fitnessProgram?.status.isActive).toBe(true);
  expect(plan.adherence).toEqual([]);
  expect(plan.weeklyPlans.get(1)?.recommendations.length).toBeGreaterThan(2);
});
