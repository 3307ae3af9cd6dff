import type { RQuestionnaire, RUserQuestionnaireAnswers } from '#fitness-plan';

import { WobPlatformLog } from '../client/log';

/**
 * Logs the questions with their answers. They are matched by their order, whatever ids the answers
 * name.
 */
export function logHumanReadableQuestionnaireSummary(
  { id, version, questions }: RQuestionnaire,
  { questionAnswers }: RUserQuestionnaireAnswers,
): void {
  const lines = questions.map(({ title, options }, index) => {
    const texts = (questionAnswers[index]?.optionIds ?? []).map(
      (optionId) => options.find((option) => option.id === optionId)?.text ?? '???',
    );
    return `Q${index + 1}. ${title}    ->    ${texts.join(' ; ') || '(UNANSWERED)'}`;
  });
  WobPlatformLog.debug(
    [
      '--Questionnaire Human Readable Summary--',
      `questionnaire ID: ${id}, version: ${version}`,
      ...lines,
    ].join('\n'),
  );
}
