import { DateTime } from 'luxon';

import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

import {
  navigateToBodyFatDetailPage,
  navigateToMovementResultsPage,
  navigateToMuscleMassDetailPage,
  navigateToRhrBiometricDetailPage,
} from './metricPages';

/** Opens the page that shows more about the goal's figure. The id is that of a measurement. */
export function navigateToMetricDetails(goal: OutcomeGoalTypeEnum, metricId: string): void {
  switch (goal) {
    case 'LOSE_FAT':
      return navigateToBodyFatDetailPage();
    case 'GAIN_MUSCLE':
      return navigateToMuscleMassDetailPage();
    case 'MOVE_BETTER':
      return navigateToMovementResultsPage(metricId || undefined);
    case 'CARDIO_OVERALL': {
      const measured = DateTime.fromISO(metricId);
      return navigateToRhrBiometricDetailPage(measured.isValid ? measured : DateTime.now());
    }
    case 'NO_GOAL':
  }
}
