import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import { readLatestIntakeStep } from '#fitness-plan/actions';
import { fetchAllPfpData } from '#fitness-plan/data';
import {
  simulatedCloud,
  simulatedQuestionnaires,
  simulatedRecommendations,
} from '#simulator/cloud';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { openIntake } from './frame.fixtures';

const { plansOf, statusOf } = simulatedRecommendations;
const service = simulatedCloud.service('recommendations');

const held = () => plansOf(MAYA).map((plan) => `${plan.goal} ${statusOf(plan)}`);
const workoutsAWeek = () => plansOf(MAYA)[0]?.adherenceGoal.adherenceGoalRange.rangeFrom;

const QUESTIONS = 'INTRO QUESTIONNAIRE';
const MEASURING = 'LOADING_BENCHMARKS PRE_BODY_SCAN';
const MAKING = 'WORKOUT_FREQUENCY_PICKER LOADING_PLAN_INFO';

beforeEach(() => startPlanStore());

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

  // Left on the summary, it shows once more.
  const again = await openIntake();
  await again.walk();
  expect(again.state().step).toBe('PLAN_INFO');
  await again.end();

  const third = await openIntake();
  await third.walk();
  await vi.waitFor(() => expect(third.asked).toEqual(['hub']));
});
