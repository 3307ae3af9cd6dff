import { use, useEffect, useState } from 'react';

import { describeError } from '#platform/utilities';

import { askForPerson } from './askForScreen';
import { RivuzeCohortix } from './experiments/RivuzeCohortix';
import { FeatureGateContext } from './gates/FeatureGateContext';
import type { FailType } from './gates/FeatureGateHandler';
import { getFeatureTreatments } from './gates/FeatureGating';
import { log } from './log';
import type { FeatureDefinition } from './treatments';

async function findTreatment({ featureName, source }: FeatureDefinition) {
  if (source === 'experiment') return RivuzeCohortix.getTreatmentAndRecordTrigger(featureName);
  const { treatmentData } = await getFeatureTreatments({ features: [{ name: featureName }] });
  return treatmentData[featureName];
}

const unlocks = ({ unlockedTreatments }: FeatureDefinition, treatment: string | undefined) =>
  treatment !== undefined && unlockedTreatments.includes(treatment);

/** Whether the person has the feature. `failType` decides when nobody can tell: no, if left out. */
export async function isFeatureUnlocked(
  feature: FeatureDefinition,
  failType: FailType = 'FAIL_CLOSED',
): Promise<boolean> {
  try {
    return unlocks(feature, await findTreatment(feature));
  } catch (error) {
    if (failType === 'FAIL_ERROR') throw error;
    log.warn(`${feature.featureName} falls back to ${failType}: ${describeError(error)}`);
    return failType === 'FAIL_OPEN';
  }
}

/** An experiment is asked when the screen shows, and again when the person changes. */
function useExperiment(feature: FeatureDefinition): boolean {
  const [isUnlocked, setIsUnlocked] = useState(false);

  useEffect(() => {
    if (feature.source !== 'experiment') return undefined;
    return askForPerson(() => isFeatureUnlocked(feature), false, setIsUnlocked);
  }, [feature]);

  return isUnlocked;
}

/** The same for a screen, which draws anew when the answer changes: no, while it isn't known. */
export function useFeatureUnlocked(feature: FeatureDefinition): boolean {
  const { treatmentData } = use(FeatureGateContext);
  const isExperimentUnlocked = useExperiment(feature);
  return feature.source === 'experiment'
    ? isExperimentUnlocked
    : unlocks(feature, treatmentData[feature.featureName]);
}
