import type { TimeWindow } from '#platform/relative-time';

import type { SleepLandingDataProps } from '../../period';

interface SleepLandingQualityDataSectionProps {
  timeWindow: TimeWindow;
  amountValues: SleepLandingDataProps['amountValues'];
}

/** Not built yet. */
export function SleepLandingQualityDataSection(_props: SleepLandingQualityDataSectionProps) {
  return null;
}
