import type { TimeWindow } from '#platform/relative-time';

import type { SleepBiometrics } from '../../../data/summary';

interface SleepLandingEnvironmentalDataSectionProps {
  timeWindow: TimeWindow;
  biometricFeatures: SleepBiometrics | null;
}

/** Not built yet. */
export function SleepLandingEnvironmentalDataSection(
  _props: SleepLandingEnvironmentalDataSectionProps,
) {
  return null;
}
