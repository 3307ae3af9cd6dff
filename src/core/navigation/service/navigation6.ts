import { createCohortixHook, isFeatureEnabledForCustomer } from '#platform/configuration';

const GATE = {
  alphaCohortix: { cohortixId: 'RIVUZE_APP_PLATFORM_599431', launchTreatment: 'T1' },
  betaCohortix: { cohortixId: 'RIVUZE_APP_PLATFORM_599434', launchTreatment: 'T1' },
  storeCohortix: { cohortixId: 'RIVUZE_APP_PLATFORM_599433', launchTreatment: 'T1' },
};

const READINESS = {
  featureIsReadyForAlpha: false,
  featureIsReadyForBeta: false,
  featureIsReadyForStore: false,
};

/**
 * Whether the new navigation without the legacy tree is enabled. So far it's enabled for nobody,
 * and changes nothing.
 */
export function isNavigation6Enabled(): Promise<boolean> {
  return isFeatureEnabledForCustomer(GATE, READINESS, true);
}

export function callbackForUseIsNavigation6Enabled(): () => boolean {
  return createCohortixHook(isNavigation6Enabled);
}
