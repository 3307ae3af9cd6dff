import { useEffect, useState } from 'react';

import { askForPerson } from './askForScreen';
import { RivuzeCohortix } from './experiments/RivuzeCohortix';
import { getFeatureTreatments } from './gates/FeatureGating';
import { useTreatment } from './gates/useTreatment';
import { RivuzeStoreReviewCohortixGroup, type FeatureDefinition } from './treatments';

async function findTreatment({ featureName, source }: FeatureDefinition) {
  if (source === 'experiment') return RivuzeCohortix.getTreatmentAndRecordTrigger(featureName);
  const { treatmentData } = await getFeatureTreatments({ features: [{ name: featureName }] });
  return treatmentData[featureName];
}

function unlocks(feature: FeatureDefinition, treatment: string | undefined): boolean {
  const { unlockedTreatments = [RivuzeStoreReviewCohortixGroup.TREATMENT_1] } = feature;
  return treatment !== undefined && unlockedTreatments.includes(treatment);
}

/**
 * Whether the person has the feature. If that can't be read in time, the last known answer counts,
 * or else false.
 */
export async function isFeatureUnlocked(feature: FeatureDefinition): Promise<boolean> {
  return unlocks(feature, await findTreatment(feature));
}

/**
 * Whether an experiment unlocks the feature. This is read when the screen shows, and again when the
 * person changes.
 */
function useExperiment(feature: FeatureDefinition): boolean {
  const [isUnlocked, setIsUnlocked] = useState(false);

  useEffect(() => {
    if (feature.source !== 'experiment') return undefined;
    return askForPerson(() => isFeatureUnlocked(feature), false, setIsUnlocked);
  }, [feature]);

  return isUnlocked;
}

/**
 * Whether the person has the feature, for a screen, which is redrawn on a change. False while it
 * isn't known.
 */
export function useFeatureUnlocked(feature: FeatureDefinition): boolean {
  const isExperiment = feature.source === 'experiment';
  const treatment = useTreatment(isExperiment ? undefined : feature.featureName);
  const isExperimentUnlocked = useExperiment(feature);
  return isExperiment ? isExperimentUnlocked : unlocks(feature, treatment);
}
