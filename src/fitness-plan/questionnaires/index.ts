export { dropDraftOf } from './flow/draft';
export { loadQuestionnaire, saveAnswers } from './flow/storedQuestionnaires';
export { QuestionnaireView } from './QuestionnaireView';
export { ScrollAboveButtons } from './views/ScrollAboveButtons';
