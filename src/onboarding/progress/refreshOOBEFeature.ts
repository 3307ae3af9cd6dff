import { ALL_FEATURES, refreshFeatureTreatments } from '#platform/configuration';
import {
  applyDecorators,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { describeError } from '#platform/utilities';

/** Onboarding's treatments follow the linked band, so they are fetched anew when that may differ. */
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
