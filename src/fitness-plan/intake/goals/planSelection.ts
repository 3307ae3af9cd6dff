import { getTZ, isCachedPfpVersionAtMost } from '#fitness-plan/base';
import { PfpDadeLog, type DadeCohort, type EffortLevel } from '#fitness-plan/metrics';
import {
  BenchmarkTypeEnumV2,
  PlanDifficultyLevelEnum,
  type CreatePlanV2Request,
  type OutcomeGoalTypeEnum,
} from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';

import type { DadeFrequencySelection } from '../IntakeFlowContext';
import { logInvalidGoal } from './goalTexts';

type Goal = OutcomeGoalTypeEnum;

const DAYS_IN_WEEK = 7;
const LONG_PLAN = 12;
const SHORT_PLAN = 4;
/** The longest workout of a plan, in minutes. */
const LONGEST_WORKOUT = 35;
/** The version of the model behind the cohorts' predictions. */
const MODEL_VERSION = '0';

const dadeDifficultyToPlanDifficulty = {
  beginner: PlanDifficultyLevelEnum.EASY,
  medium: PlanDifficultyLevelEnum.MEDIUM,
  hard: PlanDifficultyLevelEnum.HARD,
} as const satisfies Record<EffortLevel, PlanDifficultyLevelEnum>;

/** The length of a plan that has a target. Plans without one are always long. */
function getProgramDurationInWeeksBasedOnGoal(goal: Goal): number {
  if (goal === 'NO_GOAL') {
    PfpDadeLog.error(`Invalid goal type passed to getProgramDurationInWeeksBasedOnGoal: ${goal}`);
  }
  return goal === 'CARDIO_OVERALL' || goal === 'MOVE_BETTER' ? SHORT_PLAN : LONG_PLAN;
}

/** The plan's length as text, such as "12 weeks". */
export const getPlanLengthStringByGoal = (goal: Goal, isGeneric = false): string =>
  getString('intensity_picker_header_plan_length', {
    count: isGeneric ? LONG_PLAN : getProgramDurationInWeeksBasedOnGoal(goal),
  });

/** The type of measurement that belongs to the goal. */
function getAssessmentTypeByGoal(goal: Goal): BenchmarkTypeEnumV2 {
  if (goal === 'CARDIO_OVERALL') return BenchmarkTypeEnumV2.RESTINGHEARTRATE;
  if (goal === 'MOVE_BETTER') return BenchmarkTypeEnumV2.MOVEMENT;
  if (goal === 'NO_GOAL') logInvalidGoal(goal);
  return BenchmarkTypeEnumV2.BODYSCAN;
}

const select = (cohort: DadeCohort, effortLevel: EffortLevel) => ({
  difficultyLevel: dadeDifficultyToPlanDifficulty[effortLevel],
  workoutsPerWeek: cohort.workoutsPerWeek[effortLevel],
  maxWorkoutsLength: LONGEST_WORKOUT,
});

/** Creates the selection for a plan without a target. */
export const createGenericSelection = (
  cohort: DadeCohort,
  effortLevel: EffortLevel,
): DadeFrequencySelection => ({
  ...select(cohort, effortLevel),
  isGeneric: true,
  programDurationInWeeks: LONG_PLAN,
});

/**
 * Whether the plan has a target of the person's own. A movement score has the same target for
 * everybody.
 */
export const hasOwnTarget = (
  goal: Goal,
  { expectedTarget, expectedProgress }: DadeCohort,
): boolean => goal === 'MOVE_BETTER' || (!!expectedTarget && !!expectedProgress);

/** The plan that fits the person's measurement and how much they are ready to do. */
export function createDadeFrequencySelectionDetails(
  goal: Goal,
  cohort: DadeCohort,
  effortLevel: EffortLevel,
  initialMetricId: string,
  initialMetricValue: number,
): DadeFrequencySelection {
  if (!hasOwnTarget(goal, cohort)) {
    if (isCachedPfpVersionAtMost('BETA 2')) {
      PfpDadeLog.error('Should not have gotten here, generic plan is not supported in beta 2');
    } else {
      PfpDadeLog.info('Creating atom selection for a generic plan');
    }
    return createGenericSelection(cohort, effortLevel);
  }

  const target = cohort.expectedTarget?.[effortLevel];
  return {
    ...select(cohort, effortLevel),
    isGeneric: false,
    programDurationInWeeks: getProgramDurationInWeeksBasedOnGoal(goal),
    target: { differenceMax: target?.max ?? 0, differenceMin: target?.min ?? 0 },
    assessmentType: getAssessmentTypeByGoal(goal),
    initialMetricId,
    initialMetricValue,
    modelVersion: MODEL_VERSION,
    milestones: (cohort.expectedProgress?.[effortLevel] ?? []).map(({ min, max }, index) => ({
      daysSinceStartOfPlan: (index + 1) * DAYS_IN_WEEK,
      projection: { differenceMax: max, differenceMin: min },
    })),
  };
}

function buildProjectionsFromSelection(
  selection: DadeFrequencySelection,
): CreatePlanV2Request['projections'] {
  if (selection.isGeneric) return undefined;
  return {
    assessmentType: selection.assessmentType,
    assessmentId: selection.initialMetricId,
    initialValue: selection.initialMetricValue,
    target: selection.target,
    milestones: [...selection.milestones],
    version: selection.modelVersion,
  };
}

export const createRequestBasedOnSelection = (
  selection: DadeFrequencySelection,
  questionnaireId: string,
  questionnaireVersion: string,
): CreatePlanV2Request => ({
  difficulty: selection.difficultyLevel,
  projections: buildProjectionsFromSelection(selection),
  durationWeeks: selection.programDurationInWeeks,
  adherenceGoal: {
    adherenceGoalRange: {
      rangeFrom: selection.workoutsPerWeek,
      rangeTo: selection.workoutsPerWeek,
    },
    exerciseLengthMinutes: { rangeFrom: 0, rangeTo: selection.maxWorkoutsLength },
  },
  questionnaireId,
  questionnaireVersion,
  userTimezone: getTZ(),
});
