import {
  BetaFeatureGatingClient,
  isFeatureUnlocked,
  isForAlphaUsers,
} from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { isStoreBuild } from '#platform/utilities';

import { fatFreeMassIndex, manualWeightEntry, muscleMassPercentage } from '../../features';
import {
  initializeLatencyTimerForGetFeatureTreatments,
  stopLatencyTimerForGetFeatureTreatments,
} from '../analytics';
import { fetchRemoteConfig, type RivuzeVbcConfiguration } from '../configuration';

/** Undefined until the document has been read. */
export function useRemoteConfigValue<Key extends keyof RivuzeVbcConfiguration>(
  key: Key,
): RivuzeVbcConfiguration[Key] | undefined {
  return useAsyncLoader(fetchRemoteConfig).value?.[key];
}

export interface VbcSwitches {
  isFfmiEnabled: boolean;
  /** Whether a weight can be entered by hand. */
  mweFeatureEnabled: boolean;
  isMmpEnabled: boolean;
}

async function fetchSwitches(): Promise<VbcSwitches> {
  initializeLatencyTimerForGetFeatureTreatments();
  const [hasPlan, hasManualEntry, hasMuscleMass, isFfmiEnabled] = await Promise.all([
    import('#fitness-plan').then(({ isPfpUser }) => isPfpUser()),
    isFeatureUnlocked(manualWeightEntry),
    isFeatureUnlocked(muscleMassPercentage),
    isFeatureUnlocked(fatFreeMassIndex),
  ]);
  stopLatencyTimerForGetFeatureTreatments();
  return {
    isFfmiEnabled,
    mweFeatureEnabled: hasPlan || hasManualEntry,
    isMmpEnabled: hasPlan || hasMuscleMass,
  };
}

/** Undefined while it isn't known. */
export const useVbcSwitches = (): VbcSwitches | undefined => useAsyncLoader(fetchSwitches).value;

/** Everybody may see it in a store build, and else those who have the beta feature. */
async function canShowPrivacyMessaging(): Promise<boolean> {
  return isStoreBuild() || BetaFeatureGatingClient.hasAccessToFeature('Corsa');
}

/** Undefined until it is known. */
export const useShouldShowPrivacy = (): boolean | undefined =>
  useAsyncLoader(canShowPrivacyMessaging).value;

/** Alpha testers have to accept the disclaimer. */
export async function canSkipTwirlDisclaimer(): Promise<boolean> {
  return !(await isForAlphaUsers());
}
