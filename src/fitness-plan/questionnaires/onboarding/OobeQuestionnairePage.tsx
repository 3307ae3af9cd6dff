import type { QuestionnaireProps } from '../flow/useQuestionnaire';
import { QuestionnaireView } from '../QuestionnaireView';

/**
 * Shows a questionnaire during onboarding. It can't be closed, and if the service fails, the person
 * can go on without it.
 */
export const OobeQuestionnairePage = (props: QuestionnaireProps) => (
  <QuestionnaireView {...props} onSkip={props.onComplete} />
);
