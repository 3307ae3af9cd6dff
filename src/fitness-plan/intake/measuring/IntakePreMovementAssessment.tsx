import { useEffect, useEffectEvent, useState } from 'react';

import { navigateToMovementAssessment } from '#fitness-plan/actions';
import { getString } from '#fitness-plan/strings';

import type { IntakePageProps } from '../IntakeFlowContext';
import { AfterSession } from '../pages/AfterSession';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { MeasurementStep } from './MeasurementStep';

/** Goes on as soon as it's shown. */
function GoOn({ onShown }: { onShown: () => void }) {
  const goOn = useEffectEvent(onShown);
  useEffect(() => goOn(), []);
  return <IntakeLoadingAnimation text={getString('loading_mini_results_page')} />;
}

/** Asks for a movement assessment. It returns here, and its score takes a while. */
export function IntakePreMovementAssessment({
  updateIntakeStep,
  abortIntakeFlow,
}: Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>) {
  const [awaitedSessionId, setAwaitedSessionId] = useState<string>();

  const goOn = (isGenericPlan: boolean) =>
    updateIntakeStep({ step: 'PRE_MOVEMENT_ASSESSMENT', isGenericPlan });

  const measure = () =>
    navigateToMovementAssessment((sessionId) =>
      sessionId ? setAwaitedSessionId(sessionId) : goOn(false),
    );

  if (awaitedSessionId) {
    return (
      <AfterSession
        sessionId={awaitedSessionId}
        onClose={abortIntakeFlow}
        onUnscored={() => setAwaitedSessionId(undefined)}
      >
        <GoOn onShown={() => goOn(false)} />
      </AfterSession>
    );
  }
  return (
    <MeasurementStep
      scanType="movement"
      onMeasure={measure}
      onGoOn={goOn}
      onClose={abortIntakeFlow}
    />
  );
}
