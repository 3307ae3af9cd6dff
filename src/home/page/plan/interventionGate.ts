import { useDisplayContext } from '#core/display-context';
import { createCohortixHook, isFeatureEnabledForCustomer } from '#platform/configuration';

const GATE = {
  alphaCohortix: { cohortixId: 'QWV_ALPHA_631776', launchTreatment: 'T1' },
  betaCohortix: { cohortixId: 'QWV_BETA_631796', launchTreatment: 'T1' },
  storeCohortix: { cohortixId: 'QWV_STORE_631801', launchTreatment: 'T1' },
};

const READINESS = {
  featureIsReadyForAlpha: false,
  featureIsReadyForBeta: false,
  featureIsReadyForStore: false,
};

export const useIsFitnessPlanInterventionContentCohortixEnabled = createCohortixHook(() =>
  isFeatureEnabledForCustomer(GATE, READINESS),
);

export function useIsUserEnrolledInFitnessPlan(): boolean {
  return useDisplayContext()?.fitnessEnrolled === true;
}
