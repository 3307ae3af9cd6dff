import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import {
  getPfpDomain,
  getWobQuestDomain,
  pfpActionCreators,
  RAnswerOption,
  RQuestion,
  RQuestionnaire,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
  wobQuestActionCreators,
} from '#fitness-plan';
import { dispatchPFPAction, StorageKey } from '#fitness-plan/base';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import {
  clearAnswersFromPfpQuestionnaire,
  getUserGoalFromPfpQuestionnaireState,
  initializeIsIntakeInProgress,
  readLatestIntakeStep,
  updateIsIntakeInProgress,
  updateLatestIntakeStep,
} from './index';

const isInProgress = () => getPfpDomain().miscFlags.isIntakeInProgress;

beforeEach(() => startPlanStore());

test('a begun intake is remembered for its person, through a restart', async () => {
  await updateIsIntakeInProgress(true);
  await updateLatestIntakeStep('PRE_BODY_SCAN');
  dispatchPFPAction(pfpActionCreators.initialize());
  expect(isInProgress()).toBe(false);
  await initializeIsIntakeInProgress();
  expect(isInProgress()).toBe(true);

  await Authentication.setCurrentPersonId(THEO);
  dispatchPFPAction(pfpActionCreators.initialize());
  await initializeIsIntakeInProgress();
  expect(isInProgress()).toBe(false);
  expect(await readLatestIntakeStep()).toBeNull();
});

test('an intake that begins while the start still reads has begun', async () => {
  await updateIsIntakeInProgress(false);
  const reading = initializeIsIntakeInProgress();
  await updateIsIntakeInProgress(true);
  await reading;
  expect(isInProgress()).toBe(true);
});

test('a step is kept until it is cleared, and one that nobody knows is none', async () => {
  await updateLatestIntakeStep('PLAN_INFO');
  expect(await readLatestIntakeStep()).toBe('PLAN_INFO');
  await updateLatestIntakeStep();
  expect(await readLatestIntakeStep()).toBeNull();

  const record = { personId: MAYA, value: 'A_STEP_OF_TOMORROW' };
  simulatedPhone.storage.set(`personRecord:${StorageKey.latestIntakeStep}`, JSON.stringify(record));
  expect(await readLatestIntakeStep()).toBeNull();
});

const TEXTS = ['Lose fat and gain muscle', 'Gain muscle', 'Cardio fitness', 'More mobility', 'Fun'];

function answer(id: string, optionIds: readonly string[], category = 'goal'): void {
  const options = TEXTS.map((text) => RAnswerOption({ id: text, text }));
  const questions = [
    RQuestion({ id: 'often', category: 'preference' }),
    RQuestion({ id: 'goal', category, options }),
  ];
  const questionAnswers = [RUserQuestionAnswer({ questionId: 'goal', optionIds })];
  const answers = RUserQuestionnaireAnswers({ questionnaireId: id, questionAnswers });
  dispatch(
    wobQuestActionCreators.setWobQuestQuestionnaireData(id, RQuestionnaire({ id, questions })),
  );
  dispatch(wobQuestActionCreators.setWobQuestUserAnswers(id, answers));
}

test.each([
  [['Lose fat and gain muscle'], 'LOSE_FAT'],
  [['Gain muscle'], 'GAIN_MUSCLE'],
  [['Cardio fitness'], 'CARDIO_OVERALL'],
  [['More mobility'], 'MOVE_BETTER'],
  [['Fun'], 'NO_GOAL'],
  [['Gain muscle', 'Cardio fitness'], 'NO_GOAL'],
  [[], 'NO_GOAL'],
])('who answers %j has the goal %s', (optionIds, goal) => {
  answer('plan', optionIds);
  expect(getUserGoalFromPfpQuestionnaireState('plan')).toBe(goal);
});

test('without a question for it, or a questionnaire, there is no goal', () => {
  answer('plan', ['Gain muscle'], 'preference');
  expect(getUserGoalFromPfpQuestionnaireState('plan')).toBe('NO_GOAL');
  expect(getUserGoalFromPfpQuestionnaireState('unknown')).toBe('NO_GOAL');
});

test('the questionnaire begins afresh, unless it was answered anew meanwhile', async () => {
  const { questionnaireID: id } = await healthRecClientInvoker.getIntakeQuestionnaireID();
  const answers = () => getWobQuestDomain().userAnswers.get(id)?.questionAnswers;
  answer(id, ['Gain muscle']);
  clearAnswersFromPfpQuestionnaire();
  await vi.waitFor(() => expect(answers()).toEqual([]));

  const service = simulatedCloud.service('recommendations');
  service.delay(20);
  clearAnswersFromPfpQuestionnaire();
  answer(id, ['Cardio fitness']);
  await healthRecClientInvoker.getIntakeQuestionnaireID();
  expect(answers()).toHaveLength(1);
});
