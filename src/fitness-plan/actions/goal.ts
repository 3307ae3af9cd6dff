import { dispatch } from '#core/store';
import {
  getWobQuestDomain,
  QuestionCategory,
  RUserQuestionnaireAnswers,
  wobQuestActionCreators,
  type RQuestion,
} from '#fitness-plan';
import { formattedLocalTime, PfpLog, recordUnexpectedError } from '#fitness-plan/base';
import { healthRecClientInvoker, OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { describeError } from '#platform/utilities';

const { LOSEFAT, GAINMUSCLE, CARDIOOVERALL, MOVEBETTER, NOGOAL } = OutcomeGoalTypeEnum;

/** Words by which an option's text names its goal. The first match counts. */
const GOAL_KEYWORDS = [
  ['fat', LOSEFAT],
  ['muscle', GAINMUSCLE],
  ['cardio', CARDIOOVERALL],
  ['mobility', MOVEBETTER],
] as const;

function getGoalFromQuestionAnswers(
  question: RQuestion,
  { questionAnswers }: RUserQuestionnaireAnswers,
): OutcomeGoalTypeEnum {
  const answer = questionAnswers.find(({ questionId }) => questionId === question.id);
  const chosen = question.options.filter(({ id }) => answer?.optionIds.includes(id));
  const [option] = chosen;
  if (!option || chosen.length > 1) {
    recordUnexpectedError(`userHas-${chosen.length}-GoalsInsteadOf-1-getGoalFromQuestionAnswers`);
    return NOGOAL;
  }

  const text = option.text.toLowerCase();
  const [, goal = NOGOAL] = GOAL_KEYWORDS.find(([keyword]) => text.includes(keyword)) ?? [];
  PfpLog.debug(`User goal from pfp questionnaire state is ${goal}`);
  return goal;
}

/**
 * The goal that the answers name, or "NO_GOAL". If no answers are given, it reads those that the
 * phone holds.
 */
export function getUserGoalFromPfpQuestionnaireState(
  questionnaireId: string,
  answers = getWobQuestDomain().userAnswers.get(questionnaireId),
): OutcomeGoalTypeEnum {
  const { questionnaires } = getWobQuestDomain();
  const report = (problem: string) =>
    recordUnexpectedError(`${problem}-getUserGoalFromPfpQuestionnaireState`);

  const questionnaire = questionnaires.get(questionnaireId);
  if (!questionnaire) {
    report('missingQuestionnaireInWobStatum');
    return NOGOAL;
  }
  const question = questionnaire.questions.find(
    ({ category }) => category === QuestionCategory.Goal,
  );
  if (!question) {
    report('missingGoalQuestionOrNoUserAnswers');
    return NOGOAL;
  }
  return answers ? getGoalFromQuestionAnswers(question, answers) : NOGOAL;
}

async function clearAnswers(): Promise<void> {
  const before = getWobQuestDomain().userAnswers;
  const { questionnaireID: id, questionnaireVersion } =
    await healthRecClientInvoker.getIntakeQuestionnaireID();
  // The person may have answered anew meanwhile.
  if (getWobQuestDomain().userAnswers.get(id) !== before.get(id)) return;

  PfpLog.info(
    'Un-setting WOB answers in case the user reopens the questionnaire later or cancels the plan',
  );
  const none = RUserQuestionnaireAnswers({
    questionnaireId: id,
    questionnaireVersion,
    questionAnswers: [],
    lastSync: formattedLocalTime(),
  });
  dispatch(wobQuestActionCreators.setWobQuestUserAnswers(id, none));
  const { dropDraftOf } = await import('#fitness-plan/questionnaires');
  await dropDraftOf(id);
}

/** The person begins the plan's questionnaire afresh. */
export function clearAnswersFromPfpQuestionnaire(): void {
  clearAnswers().catch((error: unknown) =>
    PfpLog.error(`The plan's questionnaire keeps its answers: ${describeError(error)}`),
  );
}
