/*
 * Runs the set-up of a plan while a loading page is shown, and reports the step as done when the
 * plan is there and the animation has ended. The two conditions are separate states, so they may
 * come true in either order. A failed set-up goes to `onError` instead.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';

import { PfpIntakeLog as log, useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { LoadingPageBeta3 } from './LoadingPageBeta3';
import { setUpPlan } from './setUpPlan';

interface LoadingPlanInfoScreenProps extends Pick<IntakePageProps, 'updateIntakeStep'> {
  /** Whether the running plan is changed. It keeps its goal. */
  isEditingExistingPlan: boolean;
  onError: () => void;
}

/** Creates the plan, or loads its changes. It goes on when the animation's texts have been read. */
export function LoadingPlanInfoScreen(props: LoadingPlanInfoScreenProps) {
  const { isEditingExistingPlan, updateIntakeStep, onError } = props;
  const flow = useIntakeFlow();
  const isAnimated = isCachedPfpVersionAtLeast('BETA 3');
  const [isSetUp, setIsSetUp] = useState(false);
  // The simpler loading page reports no end, so without the animation this condition counts as met
  // from the start.
  const [isRead, setIsRead] = useState(!isAnimated);

  const setUp = useEffectEvent(() => setUpPlan(flow, isEditingExistingPlan));
  const fail = useEffectEvent(onError);
  // The empty dependency list starts the set-up once per mount, as running it again could create a
  // second plan. Closing the screen doesn't stop the set-up; `isWanted` just makes its answer be
  // ignored.
  useEffect(() => {
    let isWanted = true;
    void setUp().then((hasPlan) => {
      if (!isWanted) return;
      if (hasPlan) setIsSetUp(true);
      else fail();
    });
    return () => void (isWanted = false);
  }, []);

  const isDone = isSetUp && isRead;
  const report = useEffectEvent(() => updateIntakeStep({ step: 'LOADING_PLAN_INFO' }));
  // The effect depends on the combined flag, so a new `updateIntakeStep` from the parent doesn't
  // cause a second report.
  useEffect(() => {
    if (isDone) report();
  }, [isDone]);

  if (isAnimated) {
    return (
      <LoadingPageBeta3
        onFinishAnimation={() => {
          log.debug('Info plan loading: animation has finished');
          setIsRead(true);
        }}
      />
    );
  }
  return (
    <IntakeLoadingAnimation
      text={getString(
        isCachedPfpVersionAtLeast('BETA 2')
          ? 'intake_tailoring_your_fitness_plan'
          : 'intake_updating_goal_and_plan',
      )}
    />
  );
}
