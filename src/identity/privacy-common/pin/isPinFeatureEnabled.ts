import { isFeatureEnabledForCustomer, isFeatureUnlocked } from '#platform/configuration';
import { isStoreBuild } from '#platform/utilities';

import { pin, pinGate, pinReadiness } from '../features';

/** A store build doesn't wait for an answer that can't change anything there. */
async function isPinBetaUser(isReadyForStore: boolean): Promise<boolean> {
  return (isReadyForStore || !isStoreBuild()) && isFeatureUnlocked(pin);
}

export async function isPinFeatureEnabled(): Promise<boolean> {
  // Side by side, as each may wait for a service that is silent.
  const answers = await Promise.all([
    isPinBetaUser(pinReadiness.featureIsReadyForStore),
    isFeatureEnabledForCustomer(pinGate, pinReadiness, false),
  ]);
  return answers.includes(true);
}
