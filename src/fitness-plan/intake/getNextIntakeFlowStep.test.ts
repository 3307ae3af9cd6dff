import { expect, test } from 'vitest';

import type { PfpPhase } from '#fitness-plan';
import type { IntakeFlowStep } from '#fitness-plan/base';
import { simulatedPhone } from '#simulator/phone';

import { startPlanStore } from '../plan.fixtures';
import { getNextIntakeFlowStep, type IntakeFlowStepInput } from './getNextIntakeFlowStep';

/** Lists the steps in their order, until the plan is shown. */
function walk(facts: Omit<IntakeFlowStepInput, 'step'>): string {
  const steps: IntakeFlowStep[] = ['INTRO'];
  for (let step = steps[0]; step && step !== 'PLAN_INFO';) {
    step = getNextIntakeFlowStep({ ...facts, step });
    steps.push(step);
  }
  return steps.slice(1, -1).join(' ');
}

const scan = { nextBodyScanDate: '2025-06-13' };
const heart = { nextRestingHeartRateAssessmentDate: '2025-06-13' };
const all = { ...heart, ...scan, nextMovementAssessmentDate: '2025-06-13' };

const NEW = { isGoalChanged: true };
const MEASURED = 'BENCHMARK_RESULTS_PAGE WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO';

test.each<[PfpPhase, Omit<IntakeFlowStepInput, 'step'>, string]>([
  ['ALPHA', NEW, 'QUESTIONNAIRE QUESTIONNAIRE_END_PAGE PRE_BODY_SCAN LOADING_PLAN_INFO'],
  [
    'BETA 1',
    NEW,
    'QUESTIONNAIRE QUESTIONNAIRE_END_PAGE PRE_MOVEMENT_ASSESSMENT PRE_BODY_SCAN LOADING_PLAN_INFO',
  ],
  ['BETA 1', {}, 'QUESTIONNAIRE LOADING_PLAN_INFO'],
  [
    'BETA 2',
    { ...NEW, benchmarkRecommendations: all },
    `QUESTIONNAIRE LOADING_BENCHMARKS PRE_MOVEMENT_ASSESSMENT ${MEASURED}`,
  ],
  ['BETA 2', {}, 'QUESTIONNAIRE WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO'],
  [
    'BETA 2',
    { ...NEW, benchmarkRecommendations: scan, isGenericPlan: true },
    `QUESTIONNAIRE LOADING_BENCHMARKS PRE_BODY_SCAN ${MEASURED}`,
  ],
  [
    'BETA 3',
    { ...NEW, benchmarkRecommendations: scan, isGenericPlan: true },
    'QUESTIONNAIRE LOADING_BENCHMARKS PRE_BODY_SCAN WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO',
  ],
  [
    'BETA 4',
    { ...NEW, benchmarkRecommendations: heart, isGenericPlan: true },
    `QUESTIONNAIRE LOADING_BENCHMARKS RESTING_HEART_RATE_EDUCATION ${MEASURED}`,
  ],
  ['BETA 3', { enhancePlan: true, isEditingPlan: true }, MEASURED],

  // These are intakes that were left, with the step where they go on.
  ['BETA 1', { latestIntakeStep: 'PRE_BODY_SCAN' }, 'PRE_BODY_SCAN LOADING_PLAN_INFO'],
  ['BETA 1', { latestIntakeStep: 'LOADING_PLAN_INFO' }, 'LOADING_PLAN_INFO'],
  [
    'BETA 2',
    { latestIntakeStep: 'PRE_BODY_SCAN', benchmarkRecommendations: scan },
    `LOADING_BENCHMARKS PRE_BODY_SCAN ${MEASURED}`,
  ],
  [
    'BETA 2',
    { latestIntakeStep: 'LOADING_PLAN_INFO' },
    'WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO',
  ],
  ['BETA 2', { latestIntakeStep: 'PLAN_INFO' }, ''],
  [
    'BETA 2',
    { latestIntakeStep: 'LOADING_PLAN_INFO', isEditingPlan: true },
    'QUESTIONNAIRE WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO',
  ],
])('in "%s", an intake with %j leads over %s', async (phase, facts, steps) => {
  await startPlanStore(phase);
  expect(walk(facts)).toBe(steps);
});

test('without any measurement that is due, the plan is set up, and somebody hears of it', async () => {
  await startPlanStore();
  const input = { step: 'LOADING_BENCHMARKS', benchmarkRecommendations: null } as const;
  expect(getNextIntakeFlowStep(input)).toBe('LOADING_PLAN_INFO');
  expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([
    expect.stringContaining('undefinedNextBenchmarkDates'),
  ]);
});
