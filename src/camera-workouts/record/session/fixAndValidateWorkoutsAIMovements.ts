import type { WorkoutsAIMovementsFeature, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { aiwMetricsClient, type AnalyticsEventLogger } from '#camera-workouts/base';
import type { TaggedLogger } from '#camera-workouts/vocabulary';

import { validateWorkoutsAIMovementsV2Input } from '../movements/validateMovements';

/** Converts the record to what the service accepts. Corrections are only reported to developers. */
export function fixAndValidateWorkoutsAIMovements(
  movements: WorkoutsAIMovementsV2,
  log: Pick<TaggedLogger, 'error'>,
  analytics: Pick<AnalyticsEventLogger, 'logStatusError'>,
): WorkoutsAIMovementsFeature {
  const { feature, statuses } = validateWorkoutsAIMovementsV2Input(movements);
  if (statuses.length === 0) {
    aiwMetricsClient.recordSuccess('WorkoutsAIMovementsV2FeatureInputValidation');
    return feature;
  }
  aiwMetricsClient.recordFailure('WorkoutsAIMovementsV2FeatureInputValidation');
  log.error(`Failed to validate workoutsAIMovements object, [errors=${statuses.join()}]`);
  for (const status of statuses) {
    analytics.logStatusError(
      'ChronelInputValidation',
      'IsValidWaiChronelInput',
      'ChronelInputValidation',
      status,
    );
  }
  return feature;
}
