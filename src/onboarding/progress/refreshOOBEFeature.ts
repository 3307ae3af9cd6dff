import { ALL_FEATURES, refreshFeatureTreatments } from '#platform/configuration';
import {
  applyDecorators,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { describeError } from '#platform/utilities';

/**
 * Reloads onboarding's treatments. Call it when the linked band may have changed, as they depend on
 * it.
 */
export async function refreshOOBEFeature(): Promise<void> {
  const measured = applyDecorators(
    'FeatureGatingService',
    'refreshFeatureTreatmentsOnOobeSync',
    timedPromiseFunction,
    successRatePromiseFunction,
  );
  try {
    await measured(refreshFeatureTreatments)(ALL_FEATURES);
  } catch (error) {
    throw new Error(`Failed to call refreshFeatureTreatments from FGS\n${describeError(error)}`);
  }
}
