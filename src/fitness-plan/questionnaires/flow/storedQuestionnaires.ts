import { dispatch } from '#core/store';
import {
  getWobQuestDomain,
  QuestionDomainType,
  wobQuestActionCreators,
  type RQuestionnaire,
  type RUserQuestionnaireAnswers,
} from '#fitness-plan';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { createPersonCheck } from '#platform/authentication';
import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

import type { WobQuestStage } from '../client/executeRequest';
import {
  getAndStoreQuestionnaire,
  getAndStoreUserQuestionnaireAnswers,
  postUserQuestionnaireAnswers,
} from '../client/operations';

/** Identifies a questionnaire, and the service that has it. */
export interface QuestionnaireSource {
  questionnaireId: string;
  questionnaireVersion: string;
  stage: WobQuestStage;
  apiKey: string;
}

/** After this time, another phone may have changed the answers. */
const ANSWERS_ARE_SURE_FOR_MS = 5 * ONE_MINUTE_MS;

/**
 * Whether the answers needn't be loaded. An emptied record means that the person starts again, but
 * with a plan they have answered since, on another phone.
 */
const areSure = ({ questionAnswers, lastSync }: RUserQuestionnaireAnswers): boolean =>
  isYoungerThan(Date.parse(lastSync), ANSWERS_ARE_SURE_FOR_MS) ||
  (questionAnswers.length === 0 && !doesUserHaveActivePlan());

/**
 * Puts the questionnaire and the person's answers into the store, and returns them. Only missing or
 * old ones are loaded. It rejects if that fails, as old answers might be sent in place of newer
 * ones.
 */
export async function loadQuestionnaire({
  questionnaireId: id,
  questionnaireVersion: version,
  stage,
  apiKey,
}: QuestionnaireSource): Promise<{
  questionnaire: RQuestionnaire;
  answers?: RUserQuestionnaireAnswers;
}> {
  const held = getWobQuestDomain();
  const heldQuestionnaire = held.questionnaires.get(id);
  const heldAnswers = held.userAnswers.get(id);

  const [questionnaire, answers] = await Promise.all([
    heldQuestionnaire?.version === version
      ? heldQuestionnaire
      : getAndStoreQuestionnaire(id, version, stage, apiKey),
    heldAnswers?.questionnaireVersion === version && areSure(heldAnswers)
      ? heldAnswers
      : getAndStoreUserQuestionnaireAnswers(id, version, stage, apiKey),
  ]).finally(createPersonCheck());
  dispatch(wobQuestActionCreators.setWobQuestQuestionnaireData(id, questionnaire));
  if (answers) dispatch(wobQuestActionCreators.setWobQuestUserAnswers(id, answers));
  return { questionnaire, answers };
}

/** Sends answers to the service, and then lets the store have them. Former ones may come again. */
export async function saveAnswers(
  answers: RUserQuestionnaireAnswers,
  { stage, apiKey }: Pick<QuestionnaireSource, 'stage' | 'apiKey'>,
): Promise<void> {
  const id = answers.questionnaireId;
  const author = getWobQuestDomain().questionnaires.get(id)?.createdBy ?? QuestionDomainType.Pfp;
  await postUserQuestionnaireAnswers(id, answers, author, stage, apiKey).finally(
    createPersonCheck(),
  );
  dispatch(wobQuestActionCreators.setWobQuestUserAnswers(id, answers));
}
