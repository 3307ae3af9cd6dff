import { use, useEffect, useState } from 'react';

import { FeatureGateContext } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';
import { Log } from '#platform/utilities';

const SERVICE = 'RivuzeUseFeatureAware';

const metrics = createMetrics({
  serviceName: SERVICE,
  metrics: { resolveTreatment: ['ErrorRate'] },
});

/** A feature's treatment, or nothing until it is known. Once found, it outlasts a gap in the gates. */
export function useFeatureAware(featureName: string): string | undefined {
  const { treatmentData } = use(FeatureGateContext);
  const found = treatmentData[featureName] || undefined;
  const [held, setHeld] = useState({ featureName, treatment: found });

  const treatment = found ?? (held.featureName === featureName ? held.treatment : undefined);
  if (held.featureName !== featureName || held.treatment !== treatment) {
    setHeld({ featureName, treatment });
  }

  useEffect(() => {
    // An empty table is one that is still on its way, as at each start.
    if (treatmentData[featureName] || Object.keys(treatmentData).length === 0) return;
    metrics.recordCounter('resolveTreatment', 'ErrorRate');
    Log.error(
      SERVICE,
      `Feature not found (featureName: ${featureName}, treatmentData: ${JSON.stringify(treatmentData)})`,
    );
  }, [featureName, treatmentData]);

  return treatment;
}
