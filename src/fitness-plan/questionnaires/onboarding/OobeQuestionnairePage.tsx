import type { QuestionnaireProps } from '../flow/useQuestionnaire';
import { QuestionnaireView } from '../QuestionnaireView';

/** Nobody can close it, and a service that fails holds nobody up. */
export const OobeQuestionnairePage = (props: QuestionnaireProps) => (
  <QuestionnaireView {...props} onSkip={props.onComplete} />
);
