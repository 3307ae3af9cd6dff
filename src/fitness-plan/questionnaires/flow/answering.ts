import { DateTime } from 'luxon';

import {
  QuestionFormat,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
  type RAnswerOption,
  type RQuestion,
  type RQuestionnaire,
} from '#fitness-plan';

/** The chosen options' ids by question, in the order in which they were chosen. */
export type Chosen = Readonly<Record<string, readonly string[]>>;

export const isHeadline = ({ context }: RAnswerOption) => !!context?.includes('type:headline');

const isRanked = ({ format }: RQuestion) => format === QuestionFormat.RankOrder;

const choicesOf = ({ options }: RQuestion) => options.filter((option) => !isHeadline(option));

/** The chosen options after one was touched. */
export function choose(question: RQuestion, chosen: readonly string[], optionId: string): string[] {
  const isOneOfSeveral = question.format === QuestionFormat.MultiSelect || isRanked(question);
  if (!isOneOfSeveral) return [optionId];
  return chosen.includes(optionId) ? chosen.filter((id) => id !== optionId) : [...chosen, optionId];
}

/** Whether the person may go on. A question without options can always be left. */
export function isAnswered(question: RQuestion, chosen: readonly string[]): boolean {
  const count = choicesOf(question).length;
  if (isRanked(question)) return chosen.length === count;
  return chosen.length > 0 || count === 0;
}

function keepOfferedTo(question: RQuestion, chosen: readonly string[] = []): readonly string[] {
  // A question for a date has no options. Its answer is today until the person picks another day.
  if (question.format === QuestionFormat.DatePicker) {
    const date = DateTime.fromISO(chosen[0] ?? '');
    return [(date.isValid ? date : DateTime.now()).toISODate() ?? ''];
  }
  const ids = choicesOf(question).map(({ id }) => id);
  return chosen.filter((id) => ids.includes(id));
}

/** Earlier answers, without what the questionnaire no longer offers. */
export const keepOffered = ({ questions }: RQuestionnaire, chosen: Chosen): Chosen =>
  Object.fromEntries(
    questions.map((question) => [question.id, keepOfferedTo(question, chosen[question.id])]),
  );

export const chosenIn = (answers: RUserQuestionnaireAnswers | undefined): Chosen =>
  Object.fromEntries(
    (answers?.questionAnswers ?? []).map(({ questionId, optionIds }) => [questionId, optionIds]),
  );

export const toAnswers = ({ id, version, questions }: RQuestionnaire, chosen: Chosen) =>
  RUserQuestionnaireAnswers({
    questionnaireId: id,
    questionnaireVersion: version,
    // Each question has an answer, even if it's empty, as readers may match them by their places.
    questionAnswers: questions.map((question) =>
      RUserQuestionAnswer({
        questionId: question.id,
        questionVersion: question.version,
        optionIds: chosen[question.id] ?? [],
      }),
    ),
    lastSync: new Date().toISOString(),
  });
