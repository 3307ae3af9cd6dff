import type {
  BenchmarkTypeEnumV2,
  EquipmentEnum,
  FitnessImpactEnum,
  FitnessLevelEnum,
  OutcomeGoalMetricsEnum,
  OutcomeGoalTypeEnum,
  PlanDifficultyLevelEnum,
  PlanDurationEnum,
  PlanStatusEnum,
} from '#fitness-plan/service';

// What the phone knows of the plan. These are never changed in place. Days are "2026-05-07", in
// local time. A goal that nobody knows is "NO_GOAL".

type ValueOf<Vocabulary> = Vocabulary[keyof Vocabulary];

/** A plan of the older generation, up to the phase "BETA 1". */
export interface PfpLatestPlan {
  readonly id: string;
  readonly startDate: string;
  readonly status: PlanStatusEnum;
  readonly duration?: { readonly amount: number; readonly unit: PlanDurationEnum };
}

/** Names a workout of the programs' catalog. */
export interface PfpContent {
  readonly contentId: string;
  /** "WORKOUT", "AI_WORKOUT" or "CHECK_IN_WORKOUT". */
  readonly contentType: string;
}

/** A workout that has counted for the plan. */
export interface PfpAdherenceRecord {
  readonly day: string;
  readonly content?: PfpContent;
  /** The session that fulfilled it. */
  readonly activitySessionId?: string;
}

export interface PfpFitnessRecommendations {
  readonly recommendationsSetId: string;
  /** Not ids alone, whatever the name says. */
  readonly recommendedContentIds: readonly PfpContent[];
}

interface FromTo {
  readonly from: number;
  readonly to: number;
}

export interface PfpGoalsAndPreferences {
  readonly outcomeGoal: {
    readonly type: OutcomeGoalTypeEnum;
    readonly metrics: readonly ValueOf<typeof OutcomeGoalMetricsEnum>[];
  };
  readonly workoutTypes: readonly string[];
  /** In minutes. From 999 on there's no upper bound. */
  readonly workoutDuration?: { readonly range: FromTo };
  readonly equipment: readonly ValueOf<typeof EquipmentEnum>[];
  /** Workouts a week: the lower bound is the goal. */
  readonly adherenceGoal: { readonly inApp: { readonly range: FromTo } };
  readonly fitnessLevel?: ValueOf<typeof FitnessLevelEnum>;
}

export interface ProgramRange {
  readonly rangeFrom: number;
  readonly rangeTo: number;
}

/** By how much the goal's metric is to differ from its initial value. */
export interface ProgramProjection {
  readonly differenceMin: number;
  readonly differenceMax: number;
}

/** A plan from the phase "BETA 2" on. */
export interface PfpFitnessProgram {
  readonly programId: string;
  readonly version?: unknown;
  readonly plannedDurationWeeks?: number;
  readonly startDate: string;
  readonly endDate: string;
  readonly userLocalTimeOffsetMinutes?: number;
  readonly difficulty?: PlanDifficultyLevelEnum;
  readonly status: { readonly isActive: boolean; readonly endState: PlanStatusEnum };
  readonly goal: {
    readonly type: OutcomeGoalTypeEnum;
    readonly questionnaireId?: string;
    readonly questionnaireVersion?: string;
  };
  /** A generic program has none. */
  readonly projections?: {
    readonly version?: string;
    /** The measurement that gave the initial value. */
    readonly assessmentId?: string;
    readonly assessmentType?: BenchmarkTypeEnumV2;
    readonly initialValue?: number;
    readonly milestones: readonly {
      readonly daysSinceStartOfPlan: number;
      readonly projection: ProgramProjection;
    }[];
    readonly target?: ProgramProjection;
  };
  readonly assessmentSchedule: {
    readonly assessments: readonly {
      readonly assessmentType?: BenchmarkTypeEnumV2;
      readonly cadence?: unknown;
    }[];
  };
  readonly adherenceGoal: {
    /** Workouts a week: the lower bound is the goal. */
    readonly adherenceGoalRange?: ProgramRange;
    readonly exerciseLengthMinutes?: ProgramRange;
  };
}

interface Recommendation {
  readonly recommendationId: string;
  readonly primaryContent: PfpContent;
  /** What may take its place. */
  readonly alternativeContent: readonly PfpContent[];
}

export type PfpPlanRecommendation =
  | (Recommendation & {
      readonly planDayType: 'WORKOUT';
      readonly adherenceCriteria: {
        readonly fitnessImpacts?: readonly ValueOf<typeof FitnessImpactEnum>[];
        readonly workoutDuration?: { readonly lowerBound: number; readonly upperBound: number };
      };
    })
  | (Recommendation & { readonly planDayType: 'CHECK_IN'; readonly adherenceCriteria?: undefined });

export interface PfpWeeklyPlan {
  readonly planDifficultyLevel?: PlanDifficultyLevelEnum;
  readonly planWeekStartDate?: string;
  readonly planId?: string;
  /** The first is 1. */
  readonly planWeek: number;
  readonly recommendations: readonly PfpPlanRecommendation[];
}

/** The days on which the next measurements are due. Up to "BETA 1" only the last two are known. */
export interface PfpBenchmarksRecommendations {
  readonly nextRestingHeartRate?: string;
  readonly nextManualWeightEntry?: string;
  readonly nextBodyScanDate?: string;
  readonly nextMovementAssessmentDate?: string;
}

export interface PfpMiscFlags {
  readonly displayWeeklyPreviewInFitnessPlanPage: boolean;
  readonly displayBodyScanBottomSheetInFitnessPlanPage: boolean;
  readonly displayEditPlanBottomSheetInFitnessPlanPage: boolean;
  /** The intake was begun and not finished. */
  readonly isIntakeInProgress: boolean;
  /** "Up next" shows that it's loading. */
  readonly areRecommendationsLoading: boolean;
}

/** Undefined is what isn't known yet. Null is a plan that the service doesn't have. */
export interface PFPDomainState {
  readonly benchmarksRecommendations: PfpBenchmarksRecommendations;
  readonly goalsAndPreferences?: PfpGoalsAndPreferences;
  readonly latestPlan?: PfpLatestPlan | null;
  /** Since the plan's start. */
  readonly adherence?: readonly PfpAdherenceRecord[];
  readonly fitnessRecommendations?: PfpFitnessRecommendations;
  readonly miscFlags: PfpMiscFlags;
  readonly fitnessProgram?: PfpFitnessProgram | null;
  /** By the plan's week. */
  readonly weeklyPlans: ReadonlyMap<number, PfpWeeklyPlan>;
}
