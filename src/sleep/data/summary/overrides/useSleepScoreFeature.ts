import { DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';
import { isDebugBuild } from '#platform/utilities';

import { useDebugSleepScoreOverrides } from './controls';

/** The landing page's score, unless a developer wants to see the page without any. */
export function useSleepScoreFeature(score: FeatureStatusValue<number>) {
  const [override] = useDebugSleepScoreOverrides();
  const isHidden = override.type === 'unavailable' && isDebugBuild();
  return isHidden ? DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS : score;
}
