import { isPfpUser } from '#fitness-plan/enrolment';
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

async function fetchFeatures(): Promise<VbcSwitches> {
  initializeLatencyTimerForGetFeatureTreatments();
  const [isFfmiEnabled, mweFeatureEnabled, isMmpEnabled] = await Promise.all([
    isFeatureUnlocked(fatFreeMassIndex),
    isFeatureUnlocked(manualWeightEntry),
    isFeatureUnlocked(muscleMassPercentage),
  ]);
  stopLatencyTimerForGetFeatureTreatments();
  return { isFfmiEnabled, mweFeatureEnabled, isMmpEnabled };
}

/** Undefined until the phone has looked. A plan, which a service tells of, adds its own when it's known. */
export function useVbcSwitches(): VbcSwitches | undefined {
  const features = useAsyncLoader(fetchFeatures).value;
  const hasPlan = useAsyncLoader(isPfpUser).value;
  return features && hasPlan
    ? { ...features, mweFeatureEnabled: true, isMmpEnabled: true }
    : features;
}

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
