import { useEffect, useEffectEvent, useState } from 'react';

import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';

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

  const load = useEffectEvent(async (isWanted: () => boolean) => {
    try {
      const benchmarkRecommendations = await getOrFetchBenchmarkRecommendations();
      if (isWanted()) updateIntakeStep({ step: 'LOADING_BENCHMARKS', benchmarkRecommendations });
    } catch (error) {
      PfpIntakeLog.error(`What is to be measured isn't known: ${describeError(error)}`);
      if (isWanted()) setHasFailed(true);
    }
  });
  useEffect(() => {
    if (hasFailed) return undefined;
    let isWanted = true;
    void load(() => isWanted);
    return () => void (isWanted = false);
  }, [hasFailed]);

  return hasFailed ? (
    <IntakeErrorPage onTryAgain={() => setHasFailed(false)} onClose={abortIntakeFlow} />
  ) : (
    <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />
  );
}
