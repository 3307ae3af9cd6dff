import {
  isCachedPfpVersionAtLeast,
  recordUnexpectedError,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import type { BenchmarkDates } from '#fitness-plan/data';

export interface IntakeFlowStepInput {
  /** The step that was just finished. */
  step: IntakeFlowStep;
  isEditingPlan?: boolean;
  enhancePlan?: boolean;
  /** How far an earlier intake has come. */
  latestIntakeStep?: IntakeFlowStep | null;
  /** The questionnaire's answers name another goal than the running plan has, or none runs. */
  isGoalChanged?: boolean;
  /** Whether the chosen plan has no target. */
  isGenericPlan?: boolean;
  benchmarkRecommendations?: BenchmarkDates | null;
}

/** At most one measurement is asked for, in this order. */
function getAssessmentStepBasedOnNextBenchmarkDates(
  dates: BenchmarkDates | null | undefined,
): IntakeFlowStep {
  if (dates?.nextMovementAssessmentDate) return 'PRE_MOVEMENT_ASSESSMENT';
  if (dates?.nextBodyScanDate) return 'PRE_BODY_SCAN';
  if (dates?.nextRestingHeartRateAssessmentDate) return 'RESTING_HEART_RATE_EDUCATION';
  recordUnexpectedError('undefinedNextBenchmarkDates-getAssessmentStepBasedOnNextBenchmarkDates');
  return 'LOADING_PLAN_INFO';
}

/** The step where an intake begins, or goes on after it was left. */
function afterIntro(input: IntakeFlowStepInput): IntakeFlowStep {
  const { latestIntakeStep: latest } = input;
  if (input.enhancePlan) return 'BENCHMARK_RESULTS_PAGE';
  if (input.isEditingPlan || !latest || latest === 'INTRO') return 'QUESTIONNAIRE';
  if (!isCachedPfpVersionAtLeast('BETA 2')) return latest;

  switch (latest) {
    // Another measurement may be due by now.
    case 'PRE_BODY_SCAN':
    case 'PRE_MOVEMENT_ASSESSMENT':
    case 'RESTING_HEART_RATE_EDUCATION':
      return 'LOADING_BENCHMARKS';
    // After a restart, the choice that the set-up needs is lost.
    case 'LOADING_PLAN_INFO':
      return 'WORKOUT_FREQUENCY_PICKER';
    default:
      return latest;
  }
}

function afterQuestionnaire({ isGoalChanged }: IntakeFlowStepInput): IntakeFlowStep {
  if (isCachedPfpVersionAtLeast('BETA 2')) {
    return isGoalChanged ? 'LOADING_BENCHMARKS' : 'WORKOUT_FREQUENCY_PICKER';
  }
  return isGoalChanged ? 'QUESTIONNAIRE_END_PAGE' : 'LOADING_PLAN_INFO';
}

function afterMeasurement(
  { isGenericPlan }: IntakeFlowStepInput,
  beforeBeta2: IntakeFlowStep,
): IntakeFlowStep {
  if (isGenericPlan && isCachedPfpVersionAtLeast('BETA 3')) return 'WORKOUT_FREQUENCY_PICKER';
  return isCachedPfpVersionAtLeast('BETA 2') ? 'BENCHMARK_RESULTS_PAGE' : beforeBeta2;
}

const NEXT: Readonly<Record<IntakeFlowStep, (input: IntakeFlowStepInput) => IntakeFlowStep>> = {
  INTRO: afterIntro,
  QUESTIONNAIRE: afterQuestionnaire,
  QUESTIONNAIRE_END_PAGE: () =>
    isCachedPfpVersionAtLeast('BETA 1') ? 'PRE_MOVEMENT_ASSESSMENT' : 'PRE_BODY_SCAN',
  LOADING_BENCHMARKS: ({ benchmarkRecommendations }) =>
    getAssessmentStepBasedOnNextBenchmarkDates(benchmarkRecommendations),
  RESTING_HEART_RATE_EDUCATION: () => 'BENCHMARK_RESULTS_PAGE',
  PRE_MOVEMENT_ASSESSMENT: (input) => afterMeasurement(input, 'PRE_BODY_SCAN'),
  PRE_BODY_SCAN: (input) => afterMeasurement(input, 'LOADING_PLAN_INFO'),
  BENCHMARK_RESULTS_PAGE: () => 'WORKOUT_FREQUENCY_PICKER',
  WORKOUT_FREQUENCY_PICKER: () => 'LOADING_PLAN_INFO',
  LOADING_PLAN_INFO: () => 'PLAN_INFO',
  PLAN_INFO: () => 'PLAN_INFO',
};

/** Decides which step comes next. Canceling, creating and storing are the frame's job. */
export const getNextIntakeFlowStep = (input: IntakeFlowStepInput): IntakeFlowStep =>
  NEXT[input.step](input);
