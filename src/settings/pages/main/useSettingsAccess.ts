import { useEffect } from 'react';

import {
  createCohortixHook,
  isFeatureUnlocked,
  isForAlphaUsers,
  isForInternalBetaUsers,
  type FeatureDefinition,
} from '#platform/configuration';
import { recordError } from '#platform/metrics';
import { describeError, isDebugBuild, isStoreBuild } from '#platform/utilities';

import { federatedSettings, previaApp } from '../features';
import { log } from './log';

async function isEnrolled(feature: FeatureDefinition, failureMetric: string): Promise<boolean> {
  try {
    return await isFeatureUnlocked(feature);
  } catch (error) {
    recordError(failureMetric, error);
    log.error(`${failureMetric}: ${describeError(error)}`);
    return false;
  }
}

async function resolveCohortixTreatment(): Promise<boolean> {
  if (!isDebugBuild() && !isStoreBuild()) return false;
  return isEnrolled(previaApp, 'previa_app_get_cohortix_treatment_failure');
}

function resolveFederatedSettingsTreatment(): Promise<boolean> {
  const failureMetric = 'federated_settings_get_cohortix_treatment_failure';
  return isEnrolled(federatedSettings, failureMetric);
}

async function getCanShowAlphaExperience(): Promise<boolean> {
  return isDebugBuild() || isForAlphaUsers();
}

async function getCanShowBetaExperience(): Promise<boolean> {
  return (await getCanShowAlphaExperience()) || isForInternalBetaUsers();
}

const useIsEnrolledInPreviaApp = createCohortixHook(resolveCohortixTreatment);
const useIsEnrolledInFederatedSettings = createCohortixHook(resolveFederatedSettingsTreatment);
const useIsTester = createCohortixHook(getCanShowBetaExperience);

/** What this person gets to see. Each check counts as it answers, and none waits for another. */
export function useSettingsAccess() {
  const isTester = useIsTester();
  const isEnrolledinPreviaAppCohortixT1 = useIsEnrolledInPreviaApp();
  const federatedSettingsStoreAccess = useIsEnrolledInFederatedSettings() || isTester;

  useEffect(() => {
    if (!federatedSettingsStoreAccess) return;
    log.info('enabling Federated Settings for SettingsMain in store builds');
  }, [federatedSettingsStoreAccess]);

  return {
    isTester,
    showsDeviceCards: !isStoreBuild() || federatedSettingsStoreAccess,
    showsPreviaApp: !isStoreBuild() || isEnrolledinPreviaAppCohortixT1,
  };
}
