import {
  isCachedPfpVersionAtLeast,
  recordUnexpectedError,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import type { BenchmarkDates } from '#fitness-plan/data';

export interface IntakeFlowStepInput {
  /** The one that was just finished. */
  step: IntakeFlowStep;
  isEditingPlan?: boolean;
  enhancePlan?: boolean;
  /** How far an earlier intake has come. */
  latestIntakeStep?: IntakeFlowStep | null;
  /** The questionnaire's answers name another goal than the running plan has, or none runs. */
  isGoalChanged?: boolean;
  /** The chosen plan has no target. */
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

/** Where an intake begins, or goes on after it was left. */
function afterIntro(input: IntakeFlowStepInput): IntakeFlowStep {
  const { latestIntakeStep: latest } = input;
  if (input.enhancePlan) return 'BENCHMARK_RESULTS_PAGE';
  if (input.isEditingPlan || !latest || latest === 'INTRO') return 'QUESTIONNAIRE';
  if (!isCachedPfpVersionAtLeast('BETA 2')) return latest;

  switch (latest) {
    // Which measurement is due may have changed since.
    case 'PRE_BODY_SCAN':
    case 'PRE_MOVEMENT_ASSESSMENT':
    case 'RESTING_HEART_RATE_EDUCATION':
      return 'LOADING_BENCHMARKS';
    // The choice that the set-up needs is lost.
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

/** The order of the intake's steps. Who cancels, creates and remembers is the frame's affair. */
export const getNextIntakeFlowStep = (input: IntakeFlowStepInput): IntakeFlowStep =>
  NEXT[input.step](input);
