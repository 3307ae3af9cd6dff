import { useState } from 'react';

import { useTreatment } from '#platform/configuration';

/** A feature's treatment, or nothing until it is known. Once found, it outlasts a gap in the gates. */
export function useFeatureAware(featureName: string): string | undefined {
  const found = useTreatment(featureName);
  const [held, setHeld] = useState({ featureName, treatment: found });

  const treatment = found ?? (held.featureName === featureName ? held.treatment : undefined);
  if (held.featureName !== featureName || held.treatment !== treatment) {
    setHeld({ featureName, treatment });
  }
  return treatment;
}
