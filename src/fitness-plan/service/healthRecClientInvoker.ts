import {
  formattedLocalTime,
  getTZ,
  isFirstDateSameOrBeforeSecond,
  pfpAnalyticsEventLogger,
  PfpLog,
} from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/records';

import { healthRecApi } from './healthRecApi';
import type { FitnessProgramV2Response, GetLatestPlanMetadataResponse } from './records/plan';
import type { CreatePlanV2Request, EditPlanV2Request } from './records/requests';

const TREATMENT = 'C';
const OK = 200;
const NO_CONTENT = 204;

/**
 * An answer about the latest plan. The status distinguishes "never had one" (204) from "here it is"
 * (200).
 */
interface HealthRecResponse<Data> {
  data: Partial<Data>;
  statusCode: typeof OK | typeof NO_CONTENT;
}

// An empty body means status 204, as no other success comes without one.
const toResponse = <Data extends object>(data: Data | null): HealthRecResponse<Data> =>
  data ? { data, statusCode: OK } : { data: {}, statusCode: NO_CONTENT };

const note = (endpoint: string, details = '') =>
  PfpLog.debug(`Calling HealthRec client ${endpoint} endpoint${details}`);

/**
 * Sends the plan's requests to the recommendation service, for the person who is signed in. Nothing
 * is stored, repeated or caught here. A refusal rejects with its `status`: 409 means that a plan
 * runs already.
 */
export const healthRecClientInvoker = {
  /** Counts a workout for a plan of the first generation. */
  async putAutomaticAdherence(
    recommendationSetId: string,
    activitySessionId: string,
    contentId: string,
    contentType: string,
    doneAt = formattedLocalTime(),
  ): Promise<void> {
    note(
      'putAutomaticAdherence',
      ` with recommendationSetId: ${recommendationSetId}, activitySessionId: ${activitySessionId}, contentId: ${contentId} and contentType: ${contentType}`,
    );
    await healthRecApi.adherenceV1AutoMapPut({
      recommendationSetId,
      source: 'AUTO',
      activitySessionId,
      timestamp: doneAt,
      content: { contentId, contentType },
    });
  },

  /** Counts a workout for a day of a fitness program. */
  async putAutomaticAdherenceV2(
    recommendationId: string,
    activitySessionId: string,
    programId: string,
    contentId: string,
    contentType: string,
    doneAt = formattedLocalTime(),
  ): Promise<void> {
    note(
      'putAutomaticAdherenceV2',
      ` with recommendationId: ${recommendationId}, activitySessionId: ${activitySessionId}, programId: ${programId}, contentId: ${contentId} and contentType ${contentType}`,
    );
    await healthRecApi.adherenceV2AutoMapPut({
      recommendationId,
      activitySessionId,
      programId,
      timestamp: doneAt,
      content: { contentId, contentType },
    });
  },

  /**
   * The workouts that counted from one calendar date to another, in a plan of either generation.
   */
  async getAdherenceV2(startDate: string, endDate: string, planId: string) {
    note(
      'getAdherenceV2',
      ` with start date: ${startDate}, end date: ${endDate}, and plan Id: ${planId}`,
    );
    if (!isFirstDateSameOrBeforeSecond(startDate, endDate)) {
      const message = `HealthRecClientInvoker getAdherenceV2 received bad input - start date: ${startDate}, end date: ${endDate}, for plan Id: ${planId}`;
      PfpLog.error(message);
      throw new Error(message);
    }
    return healthRecApi.adherenceV2MapGet(startDate, planId, endDate);
  },

  getFitnessGoalsAndPreferences() {
    note('getGoals');
    return healthRecApi.goalsV1MapGet();
  },

  async getIntakeQuestionnaireID(
    pool?: string,
  ): Promise<{ questionnaireID: string; questionnaireVersion?: string }> {
    note('getQuestionnaireID');
    const { value } = await healthRecApi.goalsV1QuestionnaireIdMapGet(pool);
    const [questionnaireID = '', questionnaireVersion] = value.split('#');
    return { questionnaireID, questionnaireVersion };
  },

  async getFitnessRecommendationsV2(planId: string) {
    note('getRecommendationsV2', ` with treatmentID=${TREATMENT} and planId ${planId}`);
    const recommendations = await healthRecApi.recommendationsV2MapPost({
      treatmentID: TREATMENT,
      planID: planId,
      userTimezone: getTZ(),
    });
    pfpAnalyticsEventLogger.logReceivedRecommendationsEvent();
    return recommendations;
  },

  async getLatestPlanMetadata(): Promise<HealthRecResponse<GetLatestPlanMetadataResponse>> {
    note('getLatestPlan');
    return toResponse(await healthRecApi.planV1LatestMapGet());
  },

  createPlan() {
    note('createPlan');
    return healthRecApi.planV1MapPost();
  },

  cancelPlan() {
    note('cancelPlan');
    return healthRecApi.planV1CancelMapPut();
  },

  cancelPlanV2() {
    note('cancelPlanV2');
    return healthRecApi.planV2CancelMapPost();
  },

  getBenchmarksRecommendations(planId?: string) {
    note('getBenchmarksRecommendations', ` planId: ${planId}`);
    return healthRecApi.recommendationsV1BenchmarksMapPost({
      planID: planId,
      userTimezone: getTZ(),
    });
  },

  /** Asks for another set of workouts. The next `getFitnessRecommendationsV2` returns it. */
  updateRecommendations(recommendationsSetID: string, planID: string) {
    note(
      'updateRecommendations',
      ` with recommendationsSetID - ${recommendationsSetID} and planId ${planID}`,
    );
    return healthRecApi.recommendationsV1UpdateMapPut({ recommendationsSetID, planID });
  },

  /** Deletes all that the service holds of the person until now. */
  deleteUserData() {
    note('deleteUserData');
    return healthRecApi.privacyV1UserDataMapDelete({ deleteBefore: formattedLocalTime() });
  },

  /** When the next measurements are due. Without a goal, it's for the running program. */
  getBenchmarksRecommendationsV2(goal?: OutcomeGoalTypeEnum) {
    note('getBenchmarksRecommendationsV2', goal && `, goal: ${goal}`);
    return healthRecApi.recommendationsV2BenchmarksMapPost({ goal, userTimezone: getTZ() });
  },

  createPlanV2(request: CreatePlanV2Request) {
    note('createPlanV2');
    if (!request.projections) {
      PfpLog.debug('No projections in request, the generated fitness program will be generic');
    }
    return healthRecApi.planV2MapPost(request);
  },

  editPlanV2(request: EditPlanV2Request) {
    note('editPlanV2');
    return healthRecApi.planV2EditMapPost(request);
  },

  async getLatestPlanMetadataV2(): Promise<HealthRecResponse<FitnessProgramV2Response>> {
    note('getLatestPlanV2');
    return toResponse(await healthRecApi.planV2LatestMapGet());
  },

  async getWeeklyPlan(programId: string, planWeek: number) {
    note('getWeeklyPlan', ` with programId - ${programId} and planWeek - ${planWeek}`);
    const plan = await healthRecApi.recommendationsV3MapGet(programId, String(planWeek));
    pfpAnalyticsEventLogger.logReceivedWeeklyPlanEvent();
    return plan;
  },
};
