import { useEffect, useEffectEvent } from 'react';

import { getString } from '#fitness-plan/strings';
import { useAsyncLoader } from '#platform/loading';

import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeErrorPage } from '../pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';

/**
 * Asks when measurements are due for the goal. A failure stops here, as going on without an answer
 * would skip the measurement for good.
 */
export function LoadingBenchmarkScreen({
  updateIntakeStep,
  abortIntakeFlow,
}: Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>) {
  const { getOrFetchBenchmarkRecommendations } = useIntakeFlow();
  const { status, value, reload } = useAsyncLoader(getOrFetchBenchmarkRecommendations);

  const goOn = useEffectEvent(() =>
    updateIntakeStep({ step: 'LOADING_BENCHMARKS', benchmarkRecommendations: value }),
  );
  useEffect(() => {
    if (status === 'success') goOn();
  }, [status]);

  return status === 'error' ? (
    <IntakeErrorPage onTryAgain={reload} onClose={abortIntakeFlow} />
  ) : (
    <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />
  );
}
