import type { RQuestionnaire, RUserQuestionnaireAnswers } from './records';

/** Creates the slice. Existing data stay. */
const initializeWobQuest = () => ({ type: 'INITIALIZE_WOB_QUEST' }) as const;

const setWobQuestQuestionnaireData = (questionnaireId: string, questionnaire: RQuestionnaire) =>
  ({
    type: 'SET_WOB_QUEST_QUESTIONNAIRE_DATA',
    payload: { questionnaireId, questionnaire },
  }) as const;

const setWobQuestUserAnswers = (questionnaireId: string, userAnswers: RUserQuestionnaireAnswers) =>
  ({ type: 'SET_WOB_QUEST_USER_ANSWERS', payload: { questionnaireId, userAnswers } }) as const;

/** Clears the slice for another person. */
const clearWobQuest = () => ({ type: 'CLEAR_WOB_QUEST' }) as const;

export const wobQuestActionCreators = {
  initializeWobQuest,
  setWobQuestQuestionnaireData,
  setWobQuestUserAnswers,
  clearWobQuest,
};
