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

/** Reads a value of the configuration. Undefined until the document has been read. */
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

/**
 * Gives the person's switches. Undefined until the phone has looked. A fitness plan adds its own
 * later, when the service has answered.
 */
export function useVbcSwitches(): VbcSwitches | undefined {
  const features = useAsyncLoader(fetchFeatures).value;
  const hasPlan = useAsyncLoader(isPfpUser).value;
  return features && hasPlan
    ? { ...features, mweFeatureEnabled: true, isMmpEnabled: true }
    : features;
}

/**
 * Whether the person sees texts about privacy. In a store build everybody does, otherwise people
 * with the beta feature.
 */
async function canShowPrivacyMessaging(): Promise<boolean> {
  return isStoreBuild() || BetaFeatureGatingClient.hasAccessToFeature('Corsa');
}

/** Whether the person sees texts about privacy. Undefined until it is known. */
export const useShouldShowPrivacy = (): boolean | undefined =>
  useAsyncLoader(canShowPrivacyMessaging).value;

/** Whether the disclaimer is skipped. Only alpha testers have to accept it. */
export async function canSkipTwirlDisclaimer(): Promise<boolean> {
  return !(await isForAlphaUsers());
}
