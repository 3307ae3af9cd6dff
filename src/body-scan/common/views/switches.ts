import {
  BetaFeatureGatingClient,
  type FeatureDefinition,
  isFeatureUnlocked,
  isForAlphaUsers,
} from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError, isStoreBuild } from '#platform/utilities';

import { fatFreeMassIndex, manualWeightEntry, muscleMassPercentage } from '../../features';
import {
  initializeLatencyTimerForGetFeatureTreatments,
  stopLatencyTimerForGetFeatureTreatments,
} from '../analytics';
import { fetchRemoteConfig, type RivuzeVbcConfiguration } from '../configuration';

const log = createLogger('VbcSwitches');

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

/** What nobody can tell stays hidden, and doesn't keep the page from its other figures. */
async function isShown(name: string, ask: () => Promise<boolean>): Promise<boolean> {
  try {
    return await ask();
  } catch (error) {
    log.warn(`${name} stays hidden: ${describeError(error)}`);
    return false;
  }
}

const isUnlocked = (feature: FeatureDefinition) =>
  isShown(feature.featureName, () => isFeatureUnlocked(feature));

async function fetchSwitches(): Promise<VbcSwitches> {
  initializeLatencyTimerForGetFeatureTreatments();
  const [hasPlan, hasManualEntry, hasMuscleMass, isFfmiEnabled] = await Promise.all([
    isShown("The fitness plan's share", async () => (await import('#fitness-plan')).isPfpUser()),
    isUnlocked(manualWeightEntry),
    isUnlocked(muscleMassPercentage),
    isUnlocked(fatFreeMassIndex),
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
  return isStoreBuild() || BetaFeatureGatingClient.hasAccessToFeature('Corsa', 'FAIL_ERROR');
}

/** Undefined until it is known. */
export const useShouldShowPrivacy = (): boolean | undefined =>
  useAsyncLoader(canShowPrivacyMessaging).value;

/** Alpha testers have to accept the disclaimer. Rejects when nobody can tell who they are. */
export async function canSkipTwirlDisclaimer(): Promise<boolean> {
  return !(await isForAlphaUsers('FAIL_ERROR'));
}
