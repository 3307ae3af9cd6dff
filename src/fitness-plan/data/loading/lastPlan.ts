import * as v from 'valibot';

import {
  getPfpDomain,
  pfpActionCreators,
  type PFPDomainState,
  type PfpContent,
  type PfpFitnessProgram,
  type PfpPlanRecommendation,
  type PfpWeeklyPlan,
} from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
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
} from '#fitness-plan/service';
import { keepLastAnswer } from '#platform/loading';

// The plan as it was known last. The schemas read the slice's own records.

const text = v.optional(v.string());
const number = v.optional(v.number());
const difficulty = v.optional(v.enum(PlanDifficultyLevelEnum));

const Content: v.GenericSchema<unknown, PfpContent> = v.object({
  contentId: v.string(),
  contentType: v.string(),
});

const FromTo = v.object({ from: v.number(), to: v.number() });
const Range = v.optional(v.object({ rangeFrom: v.number(), rangeTo: v.number() }));
const Projection = v.object({ differenceMin: v.number(), differenceMax: v.number() });
const assessmentType = v.optional(v.enum(BenchmarkTypeEnumV2));

const Program: v.GenericSchema<unknown, PfpFitnessProgram> = v.object({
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
  projections: v.optional(
    v.object({
      version: text,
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
  adherenceGoal: v.object({ adherenceGoalRange: Range, exerciseLengthMinutes: Range }),
});

const recommendation = {
  recommendationId: v.string(),
  primaryContent: Content,
  alternativeContent: v.array(Content),
};
const Recommendation: v.GenericSchema<unknown, PfpPlanRecommendation> = v.variant('planDayType', [
  v.object({
    ...recommendation,
    planDayType: v.literal('WORKOUT'),
    adherenceCriteria: v.object({
      fitnessImpacts: v.optional(v.array(v.enum(FitnessImpactEnum))),
      workoutDuration: v.optional(v.object({ lowerBound: v.number(), upperBound: v.number() })),
    }),
  }),
  v.object({ ...recommendation, planDayType: v.literal('CHECK_IN') }),
]);

const Week: v.GenericSchema<unknown, PfpWeeklyPlan> = v.object({
  planDifficultyLevel: difficulty,
  planWeekStartDate: text,
  planId: text,
  planWeek: v.number(),
  recommendations: v.array(Recommendation),
});

type Plan = Omit<PFPDomainState, 'miscFlags' | 'weeklyPlans'> & {
  readonly weeks: readonly PfpWeeklyPlan[];
};

const Plan: v.GenericSchema<unknown, Plan> = v.object({
  benchmarksRecommendations: v.object({
    nextRestingHeartRate: text,
    nextManualWeightEntry: text,
    nextBodyScanDate: text,
    nextMovementAssessmentDate: text,
  }),
  goalsAndPreferences: v.optional(
    v.object({
      outcomeGoal: v.object({
        type: v.enum(OutcomeGoalTypeEnum),
        metrics: v.array(v.enum(OutcomeGoalMetricsEnum)),
      }),
      workoutTypes: v.array(v.string()),
      workoutDuration: v.optional(v.object({ range: FromTo })),
      equipment: v.array(v.enum(EquipmentEnum)),
      adherenceGoal: v.object({ inApp: v.object({ range: FromTo }) }),
      fitnessLevel: v.optional(v.enum(FitnessLevelEnum)),
    }),
  ),
  latestPlan: v.nullish(
    v.object({
      id: v.string(),
      startDate: v.string(),
      status: v.enum(PlanStatusEnum),
      duration: v.optional(v.object({ amount: v.number(), unit: v.enum(PlanDurationEnum) })),
    }),
  ),
  adherence: v.optional(
    v.array(v.object({ day: v.string(), content: v.optional(Content), activitySessionId: text })),
  ),
  fitnessRecommendations: v.optional(
    v.object({ recommendationsSetId: v.string(), recommendedContentIds: v.array(Content) }),
  ),
  fitnessProgram: v.nullish(Program),
  weeks: v.array(Week),
});

function toPlan({ weeklyPlans, ...plan }: PFPDomainState): Plan | undefined {
  const isKnown = plan.latestPlan !== undefined || plan.fitnessProgram !== undefined;
  return isKnown ? { ...plan, weeks: [...weeklyPlans.values()] } : undefined;
}

let last: { state: PFPDomainState; plan: Plan | undefined } | undefined;

/** The same object, as long as the slice is. */
function getPlan(): Plan | undefined {
  const state = getPfpDomain();
  if (last?.state !== state) last = { state, plan: toPlan(state) };
  return last.plan;
}

/** Puts into the slice what was known at the end of the last run. */
export const recallPlan = keepLastAnswer({
  name: 'fitnessPlan',
  schema: Plan,
  get: getPlan,
  restore: ({ weeks, ...plan }) =>
    dispatchPFPAction(
      pfpActionCreators.recallPlan({
        ...plan,
        weeklyPlans: new Map(weeks.map((week) => [week.planWeek, week])),
      }),
    ),
});
