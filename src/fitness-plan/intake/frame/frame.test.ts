import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import { readLatestIntakeStep, updateLatestIntakeStep } from '#fitness-plan/actions';
import { fetchAllPfpData } from '#fitness-plan/data';
import { ONE_DAY_MS, ONE_MINUTE_MS } from '#platform/utilities';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedQuestionnaires,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { openIntake } from './frame.fixtures';

const { plansOf, statusOf } = simulatedRecommendations;
const service = simulatedCloud.service('recommendations');

const held = () => plansOf(MAYA).map((plan) => `${plan.goal} ${statusOf(plan)}`);
const workoutsAWeek = () => plansOf(MAYA)[0]?.adherenceGoal.adherenceGoalRange.rangeFrom;

const QUESTIONS = 'INTRO QUESTIONNAIRE';
const MEASURING = 'LOADING_BENCHMARKS PRE_BODY_SCAN';
const MAKING = 'WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO';

beforeEach(async () => {
  await startPlanStore();
  // Otherwise the question about them would cover the application once there's a plan.
  simulatedPhone.notifications.setStatus('Authorized');
});

async function startPlan() {
  simulatedQuestionnaires.answer(MAYA, { goal: ['LOSE_FAT'], level: ['BEGINNER'] });
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
}

test('a new plan is made once, and the next intake leads to it', async () => {
  const intake = await openIntake();
  expect(await intake.walk()).toBe(`${QUESTIONS} ${MEASURING} ${MAKING}`);
  expect(intake.state()).toMatchObject({ phase: 'over', step: 'PLAN_INFO' });
  expect(held()).toEqual(['GAIN_MUSCLE ACTIVE']);

  // The intake was left on the summary, so that shows once more.
  const again = await openIntake();
  await again.walk();
  expect(again.state().step).toBe('PLAN_INFO');
  await again.end();

  const third = await openIntake();
  await third.walk();
  await vi.waitFor(() => expect(third.asked).toEqual(['hub']));
});

test('an intake asks nothing when another phone has just begun a plan', async () => {
  await fetchAllPfpData();
  simulatedRecommendations.start(MAYA);
  const intake = await openIntake();
  expect(await intake.walk()).toBe('INTRO');
  await vi.waitFor(() => expect(intake.asked).toEqual(['hub']));
});

test('a wrong answer can be corrected until there is a plan', async () => {
  const intake = await openIntake();
  await intake.walk({ until: 'WORKOUT_FREQUENCY_PICKER' });
  intake.dispatch({ type: 'answersReopened' });
  expect(intake.state()).toMatchObject({ step: 'QUESTIONNAIRE', isGenericPlan: false });
  await intake.walk({ goal: 'LOSE_FAT' });
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
});

test.each([
  [1, 'BENCHMARK_RESULTS_PAGE'],
  [21, 'LOADING_BENCHMARKS'],
] as const)('%i days after a scan, an intake goes on at %s', async (days, step) => {
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T08:00:00+02:00');
  await (await openIntake()).walk({ until: 'PRE_BODY_SCAN' });
  await updateLatestIntakeStep('BENCHMARK_RESULTS_PAGE');

  simulatedPhone.clock.jump(days * ONE_DAY_MS);
  const again = await openIntake();
  await again.finishPage();
  expect(again.state().step).toBe(step);
});

test('another goal leaves the old plan alone until the new one is chosen', async () => {
  await startPlan();
  const refused = await openIntake({ isEditingPlan: true });
  expect(await refused.walk({ until: 'WORKOUT_FREQUENCY_PICKER' })).toBe(
    `${QUESTIONS} ${MEASURING}`,
  );
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
  expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('GAIN_MUSCLE');
  refused.dispatch({ type: 'left' });
  await vi.waitFor(() => expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('LOSE_FAT'));
  expect(refused.asked).toEqual(['close']);
  expect(await readLatestIntakeStep()).toBeNull();

  const intake = await openIntake({ isEditingPlan: true });
  await intake.walk();
  expect(held()).toEqual(['GAIN_MUSCLE ACTIVE', 'LOSE_FAT CANCELED']);
  expect(getPfpDomain().fitnessProgram?.goal.type).toBe('GAIN_MUSCLE');
});

test.each([
  ['makes way for the new one', 0, ['GAIN_MUSCLE ACTIVE', 'LOSE_FAT CANCELED']],
  ['runs on if it can’t be ended', 503, ['LOSE_FAT ACTIVE']],
])('without anybody looking on, the old plan %s', async (_, trouble, plans) => {
  await startPlan();
  const intake = await openIntake({ isEditingPlan: true });
  await intake.walk({ until: 'WORKOUT_FREQUENCY_PICKER' });
  if (trouble) service.refuse(trouble);
  await intake.finishPage();
  intake.dispatch({ type: 'closed' });

  await vi.waitFor(() => expect(intake.state().phase).toBe('over'));
  expect(held()).toEqual(plans);
  const goal = plans[0]?.split(' ')[0];
  await vi.waitFor(() => expect(simulatedQuestionnaires.goalOf(MAYA)).toBe(goal));
});

test('the same goal changes the plan that runs', async () => {
  await startPlan();
  const intake = await openIntake({ isEditingPlan: true });
  expect(await intake.walk({ goal: 'LOSE_FAT', effort: 'hard' })).toBe(`${QUESTIONS} ${MAKING}`);
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
  expect(workoutsAWeek()).toBe(
    getPfpDomain().fitnessProgram?.adherenceGoal.adherenceGoalRange?.rangeFrom,
  );
  expect(workoutsAWeek()).toBeGreaterThan(3);
});

test('the answers for a plan of another phone are changed here, and not those before them', async () => {
  await startPlan();
  await (await openIntake({ isEditingPlan: true })).finishPage();
  simulatedRecommendations.cancel(MAYA);
  simulatedQuestionnaires.answer(MAYA, { goal: ['GAIN_MUSCLE'], level: ['BEGINNER'] });
  simulatedRecommendations.start(MAYA);

  simulatedPhone.clock.jump(6 * ONE_MINUTE_MS);
  const second = await openIntake({ isEditingPlan: true });
  await second.finishPage();
  expect(second.goal()).toBe('GAIN_MUSCLE');
});

test('who keeps their goal keeps the answers of another phone, even if they had none here', async () => {
  await fetchAllPfpData();
  await (await openIntake()).finishPage();
  simulatedPhone.clock.jump(6 * ONE_MINUTE_MS);
  await startPlan();
  const intake = await openIntake({ isEditingPlan: true });
  await intake.walk({ until: 'LOADING_BENCHMARKS' });
  intake.dispatch({ type: 'left' });
  await vi.waitFor(() => expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('LOSE_FAT'));
});

test('a plan runs on if a measurement brings it no target', async () => {
  await startPlan();
  await (await openIntake({ enhancePlan: true })).walk({ effort: 'hard' });
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
  expect(workoutsAWeek()).toBeGreaterThan(3);
});

test.each([
  ['new plan', false, ['GAIN_MUSCLE ACTIVE']],
  ['plan in place of another', true, ['GAIN_MUSCLE ACTIVE', 'LOSE_FAT CANCELED']],
])('a %s is made once, though every answer is lost at first', async (_, isEditingPlan, plans) => {
  if (isEditingPlan) await startPlan();
  const intake = await openIntake({ isEditingPlan });
  await intake.walk({ until: 'LOADING_PLAN_INFO' });

  // The loop loses one answer after another: of the old plan's end and what follows it, or of the
  // creation.
  for (let lost = 1; intake.state().phase !== 'over'; lost += 1) {
    service.loseAnswer(lost);
    await intake.walk();
    service.recover();
    if (intake.state().phase === 'failed') intake.dispatch({ type: 'retried' });
    expect(lost).toBeLessThan(10);
  }
  expect(intake.state().step).toBe('PLAN_INFO');
  expect(held()).toEqual(plans);
});

test('each intake that somebody begins is told of once, and so is how it ends', async () => {
  const told = () =>
    simulatedPhone.analytics
      .events('WORKFLOW')
      .filter(({ attributes }) => attributes.workflowName === 'PFP_INTAKE')
      .map(({ attributes: { eventAction, outcome } }) => outcome ?? eventAction);

  const unread = await openIntake();
  unread.dispatch({ type: 'left' });
  const left = await openIntake();
  await left.walk({ until: 'WORKOUT_FREQUENCY_PICKER' });
  left.dispatch({ type: 'left' });
  left.dispatch({ type: 'closed' });
  const finished = await openIntake();
  await finished.walk();
  finished.dispatch({ type: 'closed' });
  // The next intake shows the summary once more.
  await (await openIntake()).walk();
  await vi.waitFor(() => expect(told()).toEqual(['START', 'CANCELLED', 'START', 'SUCCESS']));
});
