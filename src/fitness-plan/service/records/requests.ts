import type { OutcomeGoalTypeEnum, PlanDifficultyLevelEnum } from '#fitness-plan/records';

import type { Complete, ContentReference } from './content';
import type { FitnessProgramV2Response } from './plan';

// What the service is sent. Time zones are names, as "Europe/Berlin".

type Program = Complete<FitnessProgramV2Response>;

export interface CreatePlanV2Request {
  difficulty: PlanDifficultyLevelEnum;
  /** Without them the program is a generic one. */
  projections?: Program['projections'];
  durationWeeks: number;
  questionnaireVersion: string;
  adherenceGoal: Program['adherenceGoal'];
  questionnaireId: string;
  userTimezone: string;
}

/** What isn't given stays. */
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

/** The identifiers are spelt as the service wants them: in each record otherwise. */
export interface UpdateRecommendationsRequest {
  recommendationsSetID: string;
  planID: string;
}

export interface GetBenchmarksRecommendationsRequest {
  planID?: string;
  userTimezone: string;
}

export interface GetBenchmarksRecommendationsRequestV2 {
  /** Without one, that of the running program. */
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
  /** What is newer stays. */
  deleteBefore: string;
}
