import type { PfpAdherenceRecord, PfpFitnessProgram, PfpLatestPlan } from '#fitness-plan';
import * as loaders from '#fitness-plan/data';
import type { CreatePlanV2Request, EditPlanV2Request } from '#fitness-plan/service';

// Not built yet: nothing changes.

// None of these reject. Undefined says that it has failed.

/**
 * Tells the service of a workout that has counted, and loads what it changes. The identifier is
 * that of the recommendation set, and from "BETA 2" on that of the recommendation.
 */
const putAdherenceAndUpdateStatum = async (
  _recommendationId: string,
  _activitySessionId: string,
  _contentId: string,
  _contentType: string,
): Promise<readonly PfpAdherenceRecord[] | undefined> => undefined;

/** Up to "BETA 1". */
const createAndStorePlan = async (): Promise<PfpLatestPlan | undefined> => undefined;

/** From "BETA 2" on. */
const createAndStoreFitnessProgram = async (
  _request: CreatePlanV2Request,
): Promise<PfpFitnessProgram | undefined> => undefined;
const editAndStoreFitnessProgram = async (
  _request: EditPlanV2Request,
): Promise<PfpFitnessProgram | undefined> => undefined;

/** Up to "BETA 1" the answers of the questionnaire go in any case. */
const cancelPlan = async (_shouldClearAnswers: boolean): Promise<true | undefined> => undefined;

/** Asks the band for its newest data. */
const requestDeviceSync = async (): Promise<void> => {};

export const commonActions = {
  fetchAllPfpData: loaders.fetchAllPfpData,
  fetchPFPDataIfOutdated: loaders.fetchPFPDataIfOutdated,
  fetchAndStoreLatestPlan: loaders.fetchAndStoreLatestPlan,
  fetchAndStoreFitnessProgram: loaders.fetchAndStoreFitnessProgram,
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
