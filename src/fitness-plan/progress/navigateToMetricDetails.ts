import { DateTime } from 'luxon';

import { navigate } from '#core/navigation';
import { PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

/** Opens the page that tells more of the goal's figure. The id is that of a measurement. */
export function navigateToMetricDetails(goal: OutcomeGoalTypeEnum, metricId: string): void {
  PfpDadeLog.debug('Navigation from widget title');
  switch (goal) {
    case 'LOSE_FAT':
      PfpDadeLog.debug(`Navigating to body fat metric ${metricId}`);
      navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'BODY FAT' });
      return;
    case 'GAIN_MUSCLE':
      PfpDadeLog.debug(`Navigating to mmp metric ${metricId}`);
      navigate('MetricDetailPageNavigationWrapper', { chartType: 'MMP' });
      return;
    case 'MOVE_BETTER':
      PfpDadeLog.debug(`Navigating to brask results page ${metricId}`);
      navigate('BraskResultsPage', {
        arrivedFromAssessment: false,
        sessionIdToWaitFor: metricId || undefined,
      });
      return;
    case 'CARDIO_OVERALL': {
      PfpDadeLog.debug(`Navigating to rhr metric ${metricId}`);
      const measured = DateTime.fromISO(metricId);
      const day = measured.isValid ? measured : DateTime.now();
      navigate('ActivityBiometricDetailPage', {
        biometric: 'restingHeartRate',
        initialReferenceTime: day.toISO(),
        initialTimeGranularity: 'D',
        timeZone: day.zoneName,
      });
      return;
    }
    case 'NO_GOAL':
  }
}
