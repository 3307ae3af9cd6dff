import { PhotoIntakeIntro } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';

import { BaseIntakePage } from '../BaseIntakePage';
import type { IntakePageProps } from '../IntakeFlowContext';
import { CenteredText } from './CenteredText';
import { INTRO_ASPECT_RATIO } from './IntakeIntroPage';
import { PrivacyEducationModalLink } from './PrivacyEducationModalLink';

/** The page between the questions and the measurements, before "BETA 2". */
export const IntakeQuestionnaireEndPage = ({
  updateIntakeStep,
  abortIntakeFlow,
}: Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>) => (
  <BaseIntakePage
    imageSrc={PhotoIntakeIntro}
    imageAspectRatio={INTRO_ASPECT_RATIO}
    title={getString('intake_questionnaire_end_title')}
    onClose={abortIntakeFlow}
    actionButtonTextKey="intake_questionnaire_end_continue"
    onPressActionButton={() => updateIntakeStep({ step: 'QUESTIONNAIRE_END_PAGE' })}
  >
    <CenteredText>{getString('intake_questionnaire_end_body')}</CenteredText>
    <PrivacyEducationModalLink />
  </BaseIntakePage>
);
