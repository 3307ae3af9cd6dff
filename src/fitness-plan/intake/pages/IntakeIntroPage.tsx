import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { updateIsIntakeInProgress } from '#fitness-plan/actions';
import {
  isCachedPfpVersionAtLeast,
  pfpAnalyticsEventLogger,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { PhotoIntakeIntro } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { useAsyncLoader } from '#platform/loading';

import { BaseIntakePage } from '../BaseIntakePage';
import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { CenteredText } from './CenteredText';
import { getIntakeKind } from './getIntakeKind';
import { IntakeErrorPage } from './IntakeErrorPage';
import { IntakeLoadingAnimation } from './IntakeLoadingAnimation';
import { PrivacyEducationModalLink } from './PrivacyEducationModalLink';

export const INTRO_ASPECT_RATIO = 375 / 460;

/** People who have begun an intake before, or have a plan, need no introduction. */
const needsIntroduction = ({ isEditingPlan, enhancePlan }: IntakePageProps): boolean =>
  isCachedPfpVersionAtLeast('BETA 2') &&
  !getPfpDomain().miscFlags.isIntakeInProgress &&
  !isEditingPlan &&
  !enhancePlan;

/** Introduces the plan while the intake is prepared. */
export function IntakeIntroPage(props: IntakePageProps) {
  const { isEditingPlan, enhancePlan, updateIntakeStep, abortIntakeFlow } = props;
  const { initializeContext } = useIntakeFlow();
  const [isIntroShown, setIsIntroShown] = useState(() => needsIntroduction(props));
  const kind = getIntakeKind(props);

  const prepare = useCallback(async () => {
    const latestIntakeStep = await initializeContext();
    pfpAnalyticsEventLogger.logIntakeFlowSteps('START', kind, 'NEXT_STEP');
    return latestIntakeStep;
  }, [initializeContext, kind]);
  const { status, value: latestIntakeStep, reload } = useAsyncLoader(prepare);

  const goOn = useEffectEvent((latest: IntakeFlowStep | null) =>
    updateIntakeStep({ step: 'INTRO', isEditingPlan, enhancePlan, latestIntakeStep: latest }),
  );
  useEffect(() => {
    if (latestIntakeStep === undefined) return;
    // A plan may have begun on another phone.
    if (!isIntroShown || doesUserHaveActivePlan()) goOn(latestIntakeStep);
  }, [isIntroShown, latestIntakeStep]);

  function begin() {
    setIsIntroShown(false);
    void updateIsIntakeInProgress(true);
  }

  if (isIntroShown) {
    return (
      <BaseIntakePage
        imageSrc={PhotoIntakeIntro}
        imageAspectRatio={INTRO_ASPECT_RATIO}
        title={getString('intake_intro_title')}
        onClose={abortIntakeFlow}
        actionButtonTextKey="intake_intro_action"
        onPressActionButton={begin}
        secondaryButtonTextKey="intake_intro_later"
        onPressSecondaryButton={abortIntakeFlow}
      >
        <CenteredText>{getString('intake_intro_description')}</CenteredText>
        <PrivacyEducationModalLink />
      </BaseIntakePage>
    );
  }
  if (status === 'error') return <IntakeErrorPage onTryAgain={reload} onClose={abortIntakeFlow} />;
  return <IntakeLoadingAnimation text={getString('intake_initializing')} />;
}
