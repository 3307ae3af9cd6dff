import { useEffect, useEffectEvent, useState } from 'react';

import { navigateToMovementAssessment } from '#fitness-plan/actions';
import { getString, showPfpErrorToast } from '#fitness-plan/strings';
import { useSessionResult } from '#movement';

import type { IntakePageProps } from '../IntakeFlowContext';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { MeasurementStep } from './MeasurementStep';

interface AwaitedScoreProps {
  sessionId: string;
  onLoaded: () => void;
  onFailed: () => void;
}

function AwaitedScore({ sessionId, onLoaded, onFailed }: AwaitedScoreProps) {
  const { status } = useSessionResult(sessionId);
  const report = useEffectEvent(() => {
    if (status === 'loaded') onLoaded();
    if (status === 'failed') onFailed();
  });
  useEffect(() => report(), [status]);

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
      <AwaitedScore
        sessionId={awaitedSessionId}
        onLoaded={() => goOn(false)}
        onFailed={() => {
          setAwaitedSessionId(undefined);
          showPfpErrorToast('error_toast_movement_assessment');
        }}
      />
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
