import * as v from 'valibot';

import {
  BenchmarkTypeEnumV2,
  OutcomeGoalTypeEnum,
  PlanDifficultyLevelEnum,
  PlanDurationEnum,
  PlanStatusEnum,
} from '#fitness-plan/records';
import { readableItemsOf } from '#platform/utilities';

import { asSent, field, number, oneOf, text, within, yesOrNo } from '../forms';

// The plan itself. For the first generation the service sends only a few dates, and for the second
// all that the person has chosen.

const Duration = v.object({ amount: number, unit: oneOf(PlanDurationEnum) });

export const GetLatestPlanMetadataResponse = v.object({
  id: text,
  /** The plan's start in ISO 8601, or in milliseconds. */
  startTimestamp: field(v.union([v.string(), v.number()])),
  structure: within(
    v.object({
      duration: within(Duration),
      assessmentsCadence: within(v.object({ body: within(Duration), movement: within(Duration) })),
    }),
  ),
  status: oneOf(PlanStatusEnum),
});
export type GetLatestPlanMetadataResponse = v.InferOutput<typeof GetLatestPlanMetadataResponse>;

const Range = v.object({ rangeTo: number, rangeFrom: number });

const AdherenceGoal = v.object({
  /** The number of workouts a week. */
  adherenceGoalRange: within(Range),
  exerciseLengthMinutes: within(Range),
});

/** By how much the goal's figure should differ from its initial value. */
const Projection = v.object({ differenceMin: number, differenceMax: number });

const Milestone = v.object({ daysSinceStartOfPlan: number, projection: within(Projection) });

const Projections = v.object({
  assessmentType: oneOf(BenchmarkTypeEnumV2),
  milestones: readableItemsOf('milestones', Milestone),
  version: text,
  /** The id of the measurement with the initial value. */
  assessmentId: text,
  initialValue: number,
  target: within(Projection),
});

export const FitnessProgramV2Response = v.object({
  difficulty: oneOf(PlanDifficultyLevelEnum),
  /** The figures to expect. A generic program has none. */
  projections: within(Projections),
  goal: within(
    v.object({
      questionnaireVersion: text,
      questionnaireId: text,
      type: oneOf(OutcomeGoalTypeEnum),
    }),
  ),
  assessmentSchedule: within(
    v.object({
      assessments: readableItemsOf(
        'planned assessments',
        v.object({ assessmentType: oneOf(BenchmarkTypeEnumV2), cadence: asSent }),
      ),
    }),
  ),
  /** The last day. Like `startDate` it's a calendar date. */
  endDate: text,
  /** The difference from UTC. It's positive when local time is ahead. */
  userLocalTimeOffsetMinutes: number,
  plannedDurationWeeks: number,
  adherenceGoal: within(AdherenceGoal),
  version: asSent,
  programId: text,
  startDate: text,
  status: within(v.object({ endState: oneOf(PlanStatusEnum), isActive: yesOrNo })),
});
export type FitnessProgramV2Response = v.InferOutput<typeof FitnessProgramV2Response>;
