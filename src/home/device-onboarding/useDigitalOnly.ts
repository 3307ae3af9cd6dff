import { useEffect } from 'react';

import { DeviceBasedHomepageExperienceFeature } from '#home/feed';
import { isStoreBuild, Log } from '#platform/utilities';
import { useFeatureAware } from '#ui/second-generation';

const { featureName, lockedTreatments } = DeviceBasedHomepageExperienceFeature;

type DigitalOnly = [isDigitalOnly: boolean, isKnown: boolean];

function useTreatedDigitalOnly(): DigitalOnly {
  const treatment = useFeatureAware(featureName);

  useEffect(() => {
    if (!treatment) Log.error('[useDigitalOnly]', `FGS feature ${featureName} is not resolved`);
  }, [treatment]);

  return treatment ? [lockedTreatments.includes(treatment), true] : [false, false];
}

/** Whether the home page shows nothing of a device. In a store build it always shows devices. */
export function useDigitalOnly(): DigitalOnly {
  // oxlint-disable-next-line react/rules-of-hooks -- The build type never changes during a run.
  return isStoreBuild() ? [false, true] : useTreatedDigitalOnly();
}
