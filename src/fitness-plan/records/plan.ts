import * as v from 'valibot';

import {
  BenchmarkTypeEnumV2,
  EquipmentEnum,
  FitnessImpactEnum,
  FitnessLevelEnum,
  OutcomeGoalMetricsEnum,
  OutcomeGoalTypeEnum,
  PlanDifficultyLevelEnum,
  PlanDurationEnum,
  PlanStatusEnum,
} from './enumerations';

// What the phone knows about the plan. The schemas also read what an earlier run has stored. Days
// are "2026-05-07", in local time. An unknown goal is "NO_GOAL".

/** A record that is never changed in place. */
type RecordOf<Schema extends v.GenericSchema> = Unchanging<v.InferOutput<Schema>>;
type Unchanging<Value> = Value extends object
  ? { readonly [Field in keyof Value]: Unchanging<Value[Field]> }
  : Value;

const text = v.optional(v.string());
const number = v.optional(v.number());
const difficulty = v.optional(v.enum(PlanDifficultyLevelEnum));
const assessmentType = v.optional(v.enum(BenchmarkTypeEnumV2));

/** A plan of the older generation, up to the phase "BETA 1". */
const LatestPlan = v.object({
  id: v.string(),
  startDate: v.string(),
  status: v.enum(PlanStatusEnum),
  duration: v.optional(v.object({ amount: v.number(), unit: v.enum(PlanDurationEnum) })),
});
export type PfpLatestPlan = RecordOf<typeof LatestPlan>;

/** Identifies a workout in the programs' catalog. */
const Content = v.object({
  contentId: v.string(),
  /** The workout's type: "WORKOUT", "AI_WORKOUT" or "CHECK_IN_WORKOUT". */
  contentType: v.string(),
});
export type PfpContent = RecordOf<typeof Content>;

/** A workout that has counted for the plan. */
const AdherenceRecord = v.object({
  day: v.string(),
  content: v.optional(Content),
  /** The session in which the workout was done. */
  activitySessionId: text,
});
export type PfpAdherenceRecord = RecordOf<typeof AdherenceRecord>;

const FitnessRecommendations = v.object({
  recommendationsSetId: v.string(),
  /** The recommended workouts. Despite the name, these aren't ids alone. */
  recommendedContentIds: v.array(Content),
});
export type PfpFitnessRecommendations = RecordOf<typeof FitnessRecommendations>;

const FromTo = v.object({ from: v.number(), to: v.number() });

const GoalsAndPreferences = v.object({
  outcomeGoal: v.object({
    type: v.enum(OutcomeGoalTypeEnum),
    metrics: v.array(v.enum(OutcomeGoalMetricsEnum)),
  }),
  workoutTypes: v.array(v.string()),
  /** The length of workouts in minutes. From 999 on there's no upper bound. */
  workoutDuration: v.optional(v.object({ range: FromTo })),
  equipment: v.array(v.enum(EquipmentEnum)),
  /** The number of workouts a week. The lower bound is the goal. */
  adherenceGoal: v.object({ inApp: v.object({ range: FromTo }) }),
  fitnessLevel: v.optional(v.enum(FitnessLevelEnum)),
});
export type PfpGoalsAndPreferences = RecordOf<typeof GoalsAndPreferences>;

const Range = v.object({ rangeFrom: v.number(), rangeTo: v.number() });

/** By how much the goal's figure should differ from its initial value. */
const Projection = v.object({ differenceMin: v.number(), differenceMax: v.number() });
export type ProgramProjection = RecordOf<typeof Projection>;

/** A plan from the phase "BETA 2" on. */
const FitnessProgram = v.object({
  programId: v.string(),
  version: v.optional(v.unknown()),
  plannedDurationWeeks: number,
  startDate: v.string(),
  endDate: v.string(),
  userLocalTimeOffsetMinutes: number,
  difficulty,
  status: v.object({ isActive: v.boolean(), endState: v.enum(PlanStatusEnum) }),
  goal: v.object({
    type: v.enum(OutcomeGoalTypeEnum),
    questionnaireId: text,
    questionnaireVersion: text,
  }),
  /** The figures to expect. A generic program has none. */
  projections: v.optional(
    v.object({
      version: text,
      /** The id of the measurement with the initial value. */
      assessmentId: text,
      assessmentType,
      initialValue: number,
      milestones: v.array(v.object({ daysSinceStartOfPlan: v.number(), projection: Projection })),
      target: v.optional(Projection),
    }),
  ),
  assessmentSchedule: v.object({
    assessments: v.array(v.object({ assessmentType, cadence: v.optional(v.unknown()) })),
  }),
  adherenceGoal: v.object({
    /** The number of workouts a week. The lower bound is the goal. */
    adherenceGoalRange: v.optional(Range),
    exerciseLengthMinutes: v.optional(Range),
  }),
});
export type PfpFitnessProgram = RecordOf<typeof FitnessProgram>;

const recommendation = {
  recommendationId: v.string(),
  primaryContent: Content,
  /** Workouts that may be done in its place. */
  alternativeContent: v.array(Content),
};
const PlanRecommendation = v.variant('planDayType', [
  v.object({
    ...recommendation,
    planDayType: v.literal('WORKOUT'),
    adherenceCriteria: v.object({
      fitnessImpacts: v.optional(v.array(v.enum(FitnessImpactEnum))),
      workoutDuration: v.optional(v.object({ lowerBound: v.number(), upperBound: v.number() })),
    }),
  }),
  v.object({
    ...recommendation,
    planDayType: v.literal('CHECK_IN'),
    adherenceCriteria: v.optional(v.undefined()),
  }),
]);
export type PfpPlanRecommendation = RecordOf<typeof PlanRecommendation>;

export const PfpWeeklyPlan = v.object({
  planDifficultyLevel: difficulty,
  planWeekStartDate: text,
  planId: text,
  /** The week's number. The first is 1. */
  planWeek: v.number(),
  recommendations: v.array(PlanRecommendation),
});
export type PfpWeeklyPlan = RecordOf<typeof PfpWeeklyPlan>;

/** The days on which the next measurements are due. Up to "BETA 1" only the last two are known. */
const BenchmarksRecommendations = v.object({
  nextRestingHeartRate: text,
  nextManualWeightEntry: text,
  nextBodyScanDate: text,
  nextMovementAssessmentDate: text,
});
export type PfpBenchmarksRecommendations = RecordOf<typeof BenchmarksRecommendations>;

/**
 * The plan's part of the store. Undefined fields aren't known yet. Null means that the service has
 * no plan.
 */
export const PfpPlan = v.object({
  benchmarksRecommendations: BenchmarksRecommendations,
  goalsAndPreferences: v.optional(GoalsAndPreferences),
  latestPlan: v.nullish(LatestPlan),
  /** The workouts that have counted since the plan's start. */
  adherence: v.optional(v.array(AdherenceRecord)),
  fitnessRecommendations: v.optional(FitnessRecommendations),
  fitnessProgram: v.nullish(FitnessProgram),
});
export type PfpPlan = RecordOf<typeof PfpPlan>;
