import type { RQuestionnaire, RUserQuestionnaireAnswers } from './records';

/** Keeps what is held already. */
const initializeWobQuest = () => ({ type: 'INITIALIZE_WOB_QUEST' }) as const;

const setWobQuestQuestionnaireData = (questionnaireId: string, questionnaire: RQuestionnaire) =>
  ({
    type: 'SET_WOB_QUEST_QUESTIONNAIRE_DATA',
    payload: { questionnaireId, questionnaire },
  }) as const;

const setWobQuestUserAnswers = (questionnaireId: string, userAnswers: RUserQuestionnaireAnswers) =>
  ({ type: 'SET_WOB_QUEST_USER_ANSWERS', payload: { questionnaireId, userAnswers } }) as const;

/** Forgets everything: another person comes. */
const clearWobQuest = () => ({ type: 'CLEAR_WOB_QUEST' }) as const;

export const wobQuestActionCreators = {
  initializeWobQuest,
  setWobQuestQuestionnaireData,
  setWobQuestUserAnswers,
  clearWobQuest,
};
