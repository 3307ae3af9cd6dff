import * as v from 'valibot';

import type { RQuestionnaire, RUserQuestionnaireAnswers } from '#fitness-plan';
import { Authentication } from '#platform/authentication';
import { createCustomError } from '#platform/utilities';

import { AnswersDocument, QuestionnaireDocument } from './documents';
import { executeRequest, type WobQuestStage } from './executeRequest';
import { WobPlatformLog as log } from './log';

const OK = 200;
const NO_CONTENT = 204;

/** Thrown when the service has sent a questionnaire or answers that can't be read. */
const UnreadableAnswerError = createCustomError('UnreadableAnswerError');

function read<Value>(form: v.GenericSchema<unknown, Value>, body: unknown): Value {
  const found = v.safeParse(form, body);
  if (found.success) return found.output;
  // The error only names the fields, as their values may be health data.
  throw new UnreadableAnswerError(
    `Unreadable: ${found.issues.map((issue) => v.getDotPath(issue)).join(', ')}`,
  );
}

const getPersonId = async () => (await Authentication.getCurrentPersonId()) ?? undefined;

const pathOfAnswers = (id: string) =>
  `/external/customers/v1/questionnaires/answers/${encodeURIComponent(id)}`;

/**
 * Asks for a questionnaire. Despite the name, it stores nothing: callers keep the result in the
 * store.
 */
export async function getAndStoreQuestionnaire(
  id: string,
  version: string,
  stage: WobQuestStage,
  apiKey: string,
): Promise<RQuestionnaire> {
  log.debug(`requesting: getQuestionnaire for ${id} v${version} in ${stage}`);
  const path = `/external/catalog/v1/questionnaires/${encodeURIComponent(id)}?version=${version}`;
  log.debug(`(debug) requesting url ${path}`);
  const request = { stage, apiKey, method: 'GET', path, personId: await getPersonId() } as const;
  const { status, body } = await executeRequest('getWobQuestionnaire', request);
  if (status !== OK) {
    log.warn(`questionnaire response: ${status}`);
    throw new Error(
      `received status ${status} when fetching questionnaire with id '${id}' and version '${version}'`,
    );
  }
  const questionnaire = read(QuestionnaireDocument, body);
  const { questions } = questionnaire;
  log.info(
    `successfully fetched questionnaire id: ${id}. ${questions.length} questions, starting with: ${questions[0]?.title}`,
  );
  return questionnaire;
}

/**
 * Asks for the person's answers. Undefined if there are none for this questionnaire and version.
 */
export async function getAndStoreUserQuestionnaireAnswers(
  id: string,
  version: string,
  stage: WobQuestStage,
  apiKey: string,
): Promise<RUserQuestionnaireAnswers | undefined> {
  log.debug('requesting: getQuestionnaireAnswers');
  const personId = await getPersonId();
  const request = { stage, apiKey, method: 'GET', path: pathOfAnswers(id), personId } as const;
  const { status, body } = await executeRequest('getWobAnswers', request);
  if (status === NO_CONTENT) {
    log.debug(`answers response: ${status} (user didn't answer yet)`);
    return undefined;
  }
  if (status !== OK) {
    log.warn(`questionnaire response: ${status}`);
    throw new Error(`expected status 200 or 204 when fetching user answers with id '${id}'`);
  }
  const answers = read(AnswersDocument, body);
  const { questionnaireVersion, questionAnswers } = answers;
  if (questionnaireVersion !== version) {
    log.warn(
      `Answers retrieved were for version ${questionnaireVersion} when attempting to get version ${version}`,
    );
    return undefined;
  }
  log.info(
    `Successfully fetched ${questionAnswers.length} answers for questionnaire id: ${id}, version: ${version}.`,
  );
  return answers;
}

/**
 * Sends answers. `createdBy` is one of `QuestionDomainType`. They may be sent again: the latest
 * answers count.
 */
export async function postUserQuestionnaireAnswers(
  id: string,
  { questionnaireVersion, questionAnswers }: RUserQuestionnaireAnswers,
  createdBy: string,
  stage: WobQuestStage,
  apiKey: string,
): Promise<void> {
  const personId = await getPersonId();
  log.debug('requesting: client.postQuestionnaireAnswers');
  const questionResults = questionAnswers.map(({ questionId, questionVersion, optionIds }) => ({
    questionId,
    questionVersion,
    answerIds: optionIds,
  }));
  const { status } = await executeRequest('postWobAnswers', {
    stage,
    apiKey,
    method: 'POST',
    path: pathOfAnswers(id),
    body: JSON.stringify({ questionnaireVersion, createdBy, questionResults }),
    personId,
  });
  log.debug(`post answers response: ${status}`);
  if (status !== OK) {
    throw new Error(`received non-success response posting questions for '${id}'`);
  }
}
