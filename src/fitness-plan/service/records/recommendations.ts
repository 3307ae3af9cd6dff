import * as v from 'valibot';

import {
  BenchmarkTypeEnum,
  EquipmentEnum,
  FitnessImpactEnum,
  FitnessLevelEnum,
  OutcomeGoalMetricsEnum,
  OutcomeGoalTypeEnum,
  PlanDayTypeEnum,
  PlanDifficultyLevelEnum,
} from '#fitness-plan/records';
import { readableItemsOf } from '#platform/utilities';

import { asSent, field, number, oneOf, text, within } from '../forms';
import { Content } from './content';

// The plan's recommendations, and what the service knows about the person for them.

const Recommendation = v.object({
  alternativeContent: field(readableItemsOf('other contents of a day', Content)),
  planDayType: oneOf(PlanDayTypeEnum),
  backupCheckInContent: field(readableItemsOf('other check-ins of a day', Content)),
  primaryCheckInContent: within(Content),
  /** What a workout must be to count for this day. */
  adherenceCriteria: within(
    v.object({
      fitnessImpacts: field(readableItemsOf('impacts of a workout', v.enum(FitnessImpactEnum))),
      workoutDuration: within(v.object({ upperBound: number, lowerBound: number })),
    }),
  ),
  recommendationId: text,
  primaryContent: within(Content),
  algoState: asSent,
});

export const ComputeRecommendationsResponseSchema = v.object({
  plan: within(
    v.object({
      planDifficultyLevel: oneOf(PlanDifficultyLevelEnum),
      planWeekStartDate: text,
      planId: text,
      /** The week's number. The first is 1. */
      planWeek: number,
      recommendations: readableItemsOf('recommendations', Recommendation),
    }),
  ),
});

export const GetRecommendationsResponseV2 = v.object({
  /** The recommended workouts. Despite the name, these aren't ids alone. */
  recommendedContentIds: readableItemsOf('recommended contents', Content),
  recommendationsSetId: text,
});

export const GetBenchmarksRecommendationsResponse = v.object({
  recommendationsSetId: text,
  recommendedContent: readableItemsOf(
    'recommended assessments',
    v.object({ date: text, contentId: text, contentType: oneOf(BenchmarkTypeEnum) }),
  ),
});

export const GetBenchmarksRecommendationsResponseV2 = v.object({
  recommendationsSetId: text,
  /**
   * The measurements that are due. Their types come as "BodyScan", unlike in `BenchmarkTypeEnumV2`.
   */
  recommendedContent: readableItemsOf(
    'recommended assessments',
    v.object({ date: text, assessmentType: text }),
  ),
});

/** A list. The service sends some lists with one item as the item alone. */
const oneOrMore = <Item>(what: string, item: v.GenericSchema<unknown, Item>) =>
  field(
    v.pipe(
      v.unknown(),
      v.transform((value): unknown[] => (Array.isArray(value) ? value : [value])),
      readableItemsOf(what, item),
    ),
  );

const Bounds = within(v.object({ range: within(v.object({ from: number, to: number })) }));

export const GetGoalsResponse = v.object({
  outcomeGoal: within(
    v.object({
      metrics: oneOrMore('metrics of a goal', v.enum(OutcomeGoalMetricsEnum)),
      type: field(
        v.pipe(
          v.unknown(),
          v.transform((value): unknown => (Array.isArray(value) ? value[0] : value)),
          v.enum(OutcomeGoalTypeEnum),
        ),
      ),
    }),
  ),
  equipment: oneOrMore('equipment', v.enum(EquipmentEnum)),
  /** The number of workouts a week, here and elsewhere. */
  adherenceGoal: within(v.object({ inApp: Bounds, outOfApp: Bounds })),
  /** The length of workouts in minutes. From 999 on there's no upper bound. */
  workoutDuration: Bounds,
  workoutTypes: oneOrMore('kinds of workouts', v.string()),
  fitnessLevel: oneOf(FitnessLevelEnum),
});

/** The questionnaire's id and version, with "#" between them. */
export const GetQuestionnaireIDResponse = v.object({ value: v.string() });

export const GetAdherenceResponseV2 = v.object({
  adherence: readableItemsOf(
    'workouts of a plan',
    v.object({ day: text, activitySessionId: text, content: within(Content) }),
  ),
});
