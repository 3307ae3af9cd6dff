export {
  loadQuestionnaire,
  saveAnswers,
  type QuestionnaireSource,
} from './flow/storedQuestionnaires';
export { QuestionnaireView } from './QuestionnaireView';
