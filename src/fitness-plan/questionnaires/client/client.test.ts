import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { RUserQuestionAnswer, RUserQuestionnaireAnswers } from '#fitness-plan';
import { PFPConsts } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedQuestionnaires, simulatedSettings } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { QuestionnaireDocument } from './documents';
import {
  getAndStoreQuestionnaire,
  getAndStoreUserQuestionnaireAnswers,
  postUserQuestionnaireAnswers,
} from './operations';

const MAYA = 'person-maya';
const ID = 'fitness-plan-intake';
const service = simulatedCloud.service('questionnaires');
const { metrics, log } = simulatedPhone;
const access = ['PROD', simulatedSettings.questionnairesPlanKey] as const;

const answers = RUserQuestionnaireAnswers({
  questionnaireId: ID,
  questionnaireVersion: '3',
  questionAnswers: [
    RUserQuestionAnswer({ questionId: 'goal', optionIds: ['GAIN_MUSCLE'] }),
    RUserQuestionAnswer({ questionId: 'workouts', optionIds: ['HIIT', 'YOGA'] }),
  ],
});

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  vi.useFakeTimers();
});

/** Waits for the result or the error, until all retries are over. */
async function settle(operation: Promise<unknown>) {
  const outcome = operation.catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(40_000);
  return outcome;
}

const countersOf = (method: string, start: string) =>
  metrics.list(method).flatMap(({ metric }) => (metric.startsWith(start) ? [metric] : []));

test('a questionnaire comes in the order of the service, with its tags', async () => {
  expect(PFPConsts.WOB_CONFIG_API_KEY).toBe(access[1]);
  const questionnaire = await getAndStoreQuestionnaire(ID, '3', ...access);

  expect(questionnaire).toMatchObject({ id: ID, version: '3', createdBy: 'pfp' });
  expect(questionnaire.questions.map(({ id, category }) => [id, category])).toEqual([
    ['goal', 'goal'],
    ['level', 'preference'],
    ['workouts', 'preference'],
  ]);
  expect(questionnaire.questions[2]?.options.slice(0, 2)).toMatchObject([
    { text: 'Calm', context: ['type:headline'] },
    { id: 'YOGA', text: 'Yoga', context: ['is_recommended:true'], subtitle: undefined },
  ]);
});

test('a version may be a number, a date has no options, and what is no question is left out', () => {
  const date = {
    questionId: 'birthday',
    questionVersion: 2,
    format: 'date_picker',
    title: 'When?',
  };
  const sent = { questionnaireId: ID, questionnaireVersion: 3, questions: [date, { title: '?' }] };

  const { version, questions } = v.parse(QuestionnaireDocument, sent);
  expect(version).toBe('3');
  expect(questions).toMatchObject([{ id: 'birthday', version: '2', options: [] }]);
});

test('what is posted comes back, but only for the same version', async () => {
  const ask = (version: string) => getAndStoreUserQuestionnaireAnswers(ID, version, ...access);
  expect(await ask('3')).toBeUndefined();
  expect(countersOf('getWobAnswers', 'Request.')).toEqual([
    'Request.ResponseCode.204',
    'Request.Success',
  ]);

  await postUserQuestionnaireAnswers(ID, answers, 'pfp', ...access);
  expect(simulatedQuestionnaires.answersOf(MAYA)).toMatchObject({
    questionnaireVersion: '3',
    createdBy: 'pfp',
  });
  const lastSync = new Date().toISOString();
  expect((await ask('3'))?.toJS()).toEqual({ ...answers.toJS(), lastSync });
  expect(await ask('4')).toBeUndefined();
  expect(log.messages({ level: 'warn' }).join()).toContain('were for version 3');
});

test.each([
  ['UnhandledServiceError', () => service.refuse(500), ['ResponseCode.500', 'ServiceError']],
  ['UnhandledBadRequest', () => service.refuse(400), ['ResponseCode.400', 'BadRequest']],
  ['UnhandledClientError', () => service.refuse(302), ['ResponseCode.302']],
  ['UnhandledClientError', () => service.loseAnswer(), ['UnhandledError']],
  ['ClientNetworkError', () => simulatedPhone.network.goOffline(), ['NetworkError']],
])('three attempts within half a minute end in %s', async (name, cause, counted) => {
  cause();
  const outcome = getAndStoreQuestionnaire(ID, '3', ...access).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await outcome).toMatchObject({ name });

  const kinds = counted.map((kind) => `Request.${kind}`);
  expect(countersOf('getWobQuestionnaire', 'Request.')).toEqual([...kinds, ...kinds, ...kinds]);
  expect(countersOf('getWobQuestionnaire', 'ClientAttempts.')).toHaveLength(3);
  expect(metrics.values('getWobQuestionnaire', 'RetryAttempt')).toEqual([1, 1]);
});

test('a slow answer is awaited, and silence ends after half a minute; neither is asked twice', async () => {
  const ask = () => settle(getAndStoreQuestionnaire(ID, '3', ...access));
  service.delay(25_000);
  expect(await ask()).toMatchObject({ id: ID });
  service.silence();
  expect(await ask()).toMatchObject({ name: 'UnhandledClientError' });
  expect(service.requests()).toHaveLength(2);
});

test('answers count as sent only when the service says so as agreed, and are not sent again', async () => {
  simulatedQuestionnaires.setStatusOfPosts(201);
  expect(await settle(postUserQuestionnaireAnswers(ID, answers, 'pfp', ...access))).toMatchObject({
    message: `received non-success response posting questions for '${ID}'`,
  });
  expect(service.requests()).toHaveLength(1);
});

test("answers never go out under another person's name", async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  service.refuse(503, 1);
  const posting = postUserQuestionnaireAnswers(ID, answers, 'pfp', ...access);
  await vi.advanceTimersByTimeAsync(300);
  expect(service.requests()).toHaveLength(1);
  await Authentication.setCurrentPersonId('person-theo');
  await settle(posting);

  expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('GAIN_MUSCLE');
  expect(simulatedQuestionnaires.answersOf('person-theo')).toBeUndefined();
});

test('an answer that nobody can read is an error of its own', async () => {
  service.answerNonsense();
  expect(await settle(getAndStoreQuestionnaire(ID, '3', ...access))).toBeInstanceOf(Error);
  expect(service.requests()).toHaveLength(1);
});
