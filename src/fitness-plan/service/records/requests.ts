import type { OutcomeGoalTypeEnum, PlanDifficultyLevelEnum } from '#fitness-plan/records';

import type { Complete, ContentReference } from './content';
import type { FitnessProgramV2Response } from './plan';

// The bodies and parameters of requests. Time zones are names, as "Europe/Berlin".

type Program = Complete<FitnessProgramV2Response>;

export interface CreatePlanV2Request {
  difficulty: PlanDifficultyLevelEnum;
  /** The figures to expect. Without them the program is a generic one. */
  projections?: Program['projections'];
  durationWeeks: number;
  questionnaireVersion: string;
  adherenceGoal: Program['adherenceGoal'];
  questionnaireId: string;
  userTimezone: string;
}

/** Changes a plan. Missing fields stay as they are. */
export interface EditPlanV2Request {
  difficulty?: PlanDifficultyLevelEnum;
  adherenceGoal?: Program['adherenceGoal'];
  milestones?: Program['projections']['milestones'];
  target?: Program['projections']['target'];
}

export interface ComputeRecommendationsRequest {
  planWeek: number;
  programId: string;
}

export interface GetRecommendationsRequestV2 {
  planID: string;
  treatmentID: string;
  userTimezone: string;
}

/**
 * Asks for another set of workouts. The service spells the identifiers differently in each record.
 */
export interface UpdateRecommendationsRequest {
  recommendationsSetID: string;
  planID: string;
}

export interface GetBenchmarksRecommendationsRequest {
  planID?: string;
  userTimezone: string;
}

export interface GetBenchmarksRecommendationsRequestV2 {
  /** The goal whose measurements are wanted. Without one, it's the running program's. */
  goal?: OutcomeGoalTypeEnum;
  userTimezone: string;
}

interface Adherence {
  activitySessionId: string;
  content: ContentReference;
  timestamp: string;
}

export interface PutAutoAdherenceRequest extends Adherence {
  recommendationSetId: string;
  source: 'AUTO';
}

export interface PutAutoAdherenceV2Request extends Adherence {
  recommendationId: string;
  programId: string;
}

export interface DeleteUserDataRequest {
  /** The service deletes older data, and keeps newer ones. */
  deleteBefore: string;
}
