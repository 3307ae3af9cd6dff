import type { DateTime } from 'luxon';

import { navigate, type PageName, type PageParams } from '#core/navigation';
import { PfpDadeLog } from '#fitness-plan/metrics';

// These functions open the pages that show more about a figure.

const tell = <Name extends PageName>(page: Name, params: PageParams[Name]) =>
  PfpDadeLog.debug(`Navigating to ${page} with props ${JSON.stringify(params ?? {})}`);

export function navigateToBodyFatDetailPage(chart: 'BODY FAT' | 'WEIGHT' = 'BODY FAT'): void {
  const params = { initialChartTypeOption: chart };
  tell('BodyFatScoreDetailPageNavigationWrapper', params);
  navigate('BodyFatScoreDetailPageNavigationWrapper', params);
}

export function navigateToMuscleMassDetailPage(): void {
  const params = { chartType: 'MMP' } as const;
  tell('MetricDetailPageNavigationWrapper', params);
  navigate('MetricDetailPageNavigationWrapper', params);
}

/** Opens a movement assessment. Without an id it's the latest. */
export function navigateToMovementResultsPage(assessmentId: string | undefined): void {
  const params = { arrivedFromAssessment: false, sessionIdToWaitFor: assessmentId };
  tell('BraskResultsPage', params);
  navigate('BraskResultsPage', params);
}

export function navigateToRhrBiometricDetailPage(day: DateTime): void {
  const params = {
    biometric: 'restingHeartRate',
    timeZone: day.zoneName ?? 'UTC',
    initialReferenceTime: day.toISO() ?? '',
    initialTimeGranularity: 'D',
  } as const;
  tell('ActivityBiometricDetailPage', params);
  navigate('ActivityBiometricDetailPage', params);
}
