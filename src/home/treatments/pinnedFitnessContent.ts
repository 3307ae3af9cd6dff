import { isFeatureEnabledForCustomer } from '#platform/configuration';

import { RivuzeHomePageCohortixTreatments, type CohortixInfo } from './CohortixInfo';

const { CONTROL, TREATMENT_1 } = RivuzeHomePageCohortixTreatments;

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

/**
 * The experiment behind the feed's section "Your Fitness Plan", which shows from the first frame
 * on.
 */
export const pinnedFitnessContent: CohortixInfo = {
  key: 'PinnedFitnessContent',
  defaultTreatment: CONTROL,
  treatmentRetriever: async () =>
    (await isPinnedFitnessContentCohortixEnabled()) ? TREATMENT_1 : CONTROL,
};
