import * as loaders from '#fitness-plan/data';
import { fetchAndStoreFitnessProgram, fetchAndStoreLatestPlan } from '#fitness-plan/enrolment';

import { cancelPlan } from './cancelPlan';
import {
  createAndStoreFitnessProgram,
  createAndStorePlan,
  editAndStoreFitnessProgram,
} from './createPlan';
import { putAdherenceAndUpdateStatum } from './putAdherence';
import { requestDeviceSync } from './requestDeviceSync';

/** What loads and changes the plan. None of these reject: undefined says that it has failed. */
export const commonActions = {
  fetchAllPfpData: loaders.fetchAllPfpData,
  fetchPFPDataIfOutdated: loaders.fetchPFPDataIfOutdated,
  fetchAndStoreLatestPlan,
  fetchAndStoreFitnessProgram,
  fetchAndStoreGoalsAndPreferences: loaders.fetchAndStoreGoalsAndPreferences,
  fetchAndStoreAdherence: loaders.fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations: loaders.fetchAndStoreFitnessRecommendations,
  fetchAndStoreBenchmarksRecommendations: loaders.fetchAndStoreBenchmarksRecommendations,
  fetchAndStoreWeeklyPlan: loaders.fetchAndStoreWeeklyPlan,
  putAdherenceAndUpdateStatum,
  createAndStorePlan,
  createAndStoreFitnessProgram,
  editAndStoreFitnessProgram,
  cancelPlan,
  requestDeviceSync,
};
