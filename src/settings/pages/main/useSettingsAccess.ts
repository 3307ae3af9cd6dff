import { useEffect } from 'react';

import {
  createCohortixHook,
  isFeatureUnlocked,
  isForAlphaUsers,
  isForInternalBetaUsers,
} from '#platform/configuration';
import { isDebugBuild, isStoreBuild } from '#platform/utilities';

import { federatedSettings, previaApp } from '../features';
import { log } from './log';

async function resolveCohortixTreatment(): Promise<boolean> {
  return (isDebugBuild() || isStoreBuild()) && isFeatureUnlocked(previaApp);
}

async function getCanShowAlphaExperience(): Promise<boolean> {
  return isDebugBuild() || isForAlphaUsers();
}

async function getCanShowBetaExperience(): Promise<boolean> {
  return (await getCanShowAlphaExperience()) || isForInternalBetaUsers();
}

const useIsEnrolledInPreviaApp = createCohortixHook(resolveCohortixTreatment);
const useIsEnrolledInFederatedSettings = createCohortixHook(() =>
  isFeatureUnlocked(federatedSettings),
);
const useIsTester = createCohortixHook(getCanShowBetaExperience);

/**
 * What this person can see. Each check is used as soon as it answers, without waiting for the
 * others.
 */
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
