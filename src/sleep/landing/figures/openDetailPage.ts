import { navigate } from '#core/navigation';
import type { TimeWindow } from '#platform/relative-time';

import type { SleepDetailBiometric } from './detailBiometrics';

/** Opens a figure's page on the period that a page shows. */
export function openDetailPage(
  biometric: SleepDetailBiometric,
  { middleTime, granularity }: TimeWindow,
): void {
  navigate('SleepBiometricDetailPage', {
    biometric,
    initialReferenceTime: middleTime.toJSDate().toISOString(),
    initialTimeGranularity: granularity,
    timeZone: middleTime.zone.name,
  });
}
