import { useEffect, useEffectEvent, useState } from 'react';

import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';

import type { IntakeFlowStepInput } from '../getNextIntakeFlowStep';
import { PfpIntakeLog, useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeErrorPage } from '../pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';

/** Asks what the goal is measured by. Whoever went on without an answer would never be measured. */
export function LoadingBenchmarkScreen({
  updateIntakeStep,
  abortIntakeFlow,
}: Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>) {
  const { getOrFetchBenchmarkRecommendations } = useIntakeFlow();
  const [hasFailed, setHasFailed] = useState(false);

  const load = useEffectEvent(async () => {
    try {
      return { benchmarkRecommendations: await getOrFetchBenchmarkRecommendations() };
    } catch (error) {
      PfpIntakeLog.error(`What is to be measured isn't known: ${describeError(error)}`);
      return 'failed';
    }
  });
  const goOn = useEffectEvent((loaded: Omit<IntakeFlowStepInput, 'step'>) =>
    updateIntakeStep({ step: 'LOADING_BENCHMARKS', ...loaded }),
  );
  useEffect(() => {
    if (hasFailed) return undefined;
    let isWanted = true;
    void load().then((outcome) => {
      if (!isWanted) return;
      if (outcome === 'failed') setHasFailed(true);
      else goOn(outcome);
    });
    return () => void (isWanted = false);
  }, [hasFailed]);

  return hasFailed ? (
    <IntakeErrorPage onTryAgain={() => setHasFailed(false)} onClose={abortIntakeFlow} />
  ) : (
    <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />
  );
}
