import type { WorkoutsAIMovementsFeature, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { BaseServices } from '#camera-workouts/base';

import { validateWorkoutsAIMovementsV2Input } from '../movements/validateMovements';

const LONGEST_TEXT = 1000;

/** What the service takes. That something had to be put right is told to the developers alone. */
export function fixAndValidateWorkoutsAIMovements(
  movements: WorkoutsAIMovementsV2,
  {
    logger,
    metrics,
    analyticsEventLogger,
  }: Pick<BaseServices, 'logger' | 'metrics' | 'analyticsEventLogger'>,
): WorkoutsAIMovementsFeature {
  const { feature, statuses } = validateWorkoutsAIMovementsV2Input(movements);
  if (statuses.length === 0) {
    metrics.client.recordSuccess('WorkoutsAIMovementsV2FeatureInputValidation');
    return feature;
  }
  metrics.client.recordFailure('WorkoutsAIMovementsV2FeatureInputValidation');
  const printed = JSON.stringify(movements).slice(0, LONGEST_TEXT);
  logger.error(
    `Failed to validate workoutsAIMovements object, [workoutsAIMovements=${printed}, errors=${statuses.join()}]`,
  );
  for (const status of statuses) {
    analyticsEventLogger.logStatusError(
      'ChronelInputValidation',
      'IsValidWaiChronelInput',
      'ChronelInputValidation',
      status,
    );
  }
  return feature;
}
