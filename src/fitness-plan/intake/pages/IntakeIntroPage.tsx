import { useEffect, useEffectEvent, useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { readLatestIntakeStep, updateIsIntakeInProgress } from '#fitness-plan/actions';
import {
  isCachedPfpVersionAtLeast,
  pfpAnalyticsEventLogger,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import { doesUserHaveActivePlan } from '#fitness-plan/data';
import { PhotoIntakeIntro } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';

import { BaseIntakePage } from '../BaseIntakePage';
import { PfpIntakeLog, useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { CenteredText } from './CenteredText';
import { getIntakeKind } from './getIntakeKind';
import { IntakeErrorPage } from './IntakeErrorPage';
import { IntakeLoadingAnimation } from './IntakeLoadingAnimation';

export const INTRO_ASPECT_RATIO = 375 / 460;

/** Who has begun before, or has a plan, needs no introduction. */
const needsIntroduction = ({ isEditingPlan, enhancePlan }: IntakePageProps): boolean =>
  isCachedPfpVersionAtLeast('BETA 2') &&
  !getPfpDomain().miscFlags.isIntakeInProgress &&
  !isEditingPlan &&
  !enhancePlan;

type Preparation = 'loading' | 'failed' | { latestIntakeStep: IntakeFlowStep | null };

/** Prepares the intake, and meanwhile tells what it's for. */
export function IntakeIntroPage(props: IntakePageProps) {
  const { isEditingPlan, enhancePlan, updateIntakeStep, abortIntakeFlow } = props;
  const { initializeContext } = useIntakeFlow();
  const [isIntroShown, setIsIntroShown] = useState(() => needsIntroduction(props));
  const [preparation, setPreparation] = useState<Preparation>('loading');

  const prepare = useEffectEvent(async (): Promise<Preparation> => {
    PfpIntakeLog.info('Initializing fitness intake flow');
    try {
      const [latestIntakeStep] = await Promise.all([readLatestIntakeStep(), initializeContext()]);
      pfpAnalyticsEventLogger.logIntakeFlowSteps('START', getIntakeKind(props), 'NEXT_STEP');
      return { latestIntakeStep };
    } catch (error) {
      PfpIntakeLog.error(`The intake can't begin: ${describeError(error)}`);
      return 'failed';
    }
  });
  const isLoading = preparation === 'loading';
  useEffect(() => {
    if (!isLoading) return undefined;
    let isWanted = true;
    void prepare().then((result) => isWanted && setPreparation(result));
    return () => void (isWanted = false);
  }, [isLoading]);

  const goOn = useEffectEvent((latestIntakeStep: IntakeFlowStep | null) =>
    updateIntakeStep({ step: 'INTRO', isEditingPlan, enhancePlan, latestIntakeStep }),
  );
  useEffect(() => {
    if (typeof preparation !== 'object') return;
    // A plan may have begun on another phone.
    if (!isIntroShown || doesUserHaveActivePlan()) goOn(preparation.latestIntakeStep);
  }, [isIntroShown, preparation]);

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
      </BaseIntakePage>
    );
  }
  if (preparation === 'failed') {
    return (
      <IntakeErrorPage onTryAgain={() => setPreparation('loading')} onClose={abortIntakeFlow} />
    );
  }
  return <IntakeLoadingAnimation text={getString('intake_initializing')} />;
}
