import { use, useEffect } from 'react';

import { createMetrics } from '#platform/metrics';
import { Log } from '#platform/utilities';

import { FeatureGateContext } from './FeatureGateContext';

const SERVICE = 'RivuzeUseFeatureAware';

const metrics = createMetrics({
  serviceName: SERVICE,
  metrics: { resolveTreatment: ['ErrorRate'] },
});

/** A feature's treatment. Undefined until it is known. One that stays missing is reported. */
export function useTreatment(featureName: string | undefined): string | undefined {
  const { treatmentData } = use(FeatureGateContext);
  const treatment = (featureName && treatmentData[featureName]) || undefined;

  useEffect(() => {
    // An empty table means that the treatments are still being loaded, as at each start.
    if (!featureName || treatment || Object.keys(treatmentData).length === 0) return;
    metrics.recordCounter('resolveTreatment', 'ErrorRate');
    Log.error(
      SERVICE,
      `Feature not found (featureName: ${featureName}, treatmentData: ${JSON.stringify(treatmentData)})`,
    );
  }, [featureName, treatment, treatmentData]);

  return treatment;
}
