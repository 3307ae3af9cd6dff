import { createCohortixHook, isFeatureEnabledForCustomer } from '#platform/configuration';

const GATE = {
  alphaCohortix: { cohortixId: 'QWV_ALPHA_578479', launchTreatment: 'T1' },
  betaCohortix: { cohortixId: 'QWV_BETA_578503', launchTreatment: 'T1' },
  storeCohortix: { cohortixId: 'QWV_STORE_578504', launchTreatment: 'T1' },
};

const READINESS = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: false,
};

/** Whether the feed has its section "Your Fitness Plan". */
export function isPinnedFitnessContentCohortixEnabled(): Promise<boolean> {
  return isFeatureEnabledForCustomer(GATE, READINESS, false);
}

export const useIsPinnedFitnessContentCohortixEnabled = createCohortixHook(
  isPinnedFitnessContentCohortixEnabled,
);
