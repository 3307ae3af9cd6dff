import { useState } from 'react';

import { useTreatment } from '#platform/configuration';

/**
 * A feature's treatment. Undefined until it is known. Later, it stays even if the gates are
 * unavailable.
 */
export function useFeatureAware(featureName: string): string | undefined {
  const found = useTreatment(featureName);
  const [held, setHeld] = useState({ featureName, treatment: found });

  const treatment = found ?? (held.featureName === featureName ? held.treatment : undefined);
  if (held.featureName !== featureName || held.treatment !== treatment) {
    setHeld({ featureName, treatment });
  }
  return treatment;
}
