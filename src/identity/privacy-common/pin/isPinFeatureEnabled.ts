import { isFeatureEnabledForCustomer, isFeatureUnlocked } from '#platform/configuration';
import { isStoreBuild } from '#platform/utilities';

import { pin, pinGate, pinReadiness } from '../features';

/**
 * Whether the person tests the PIN. A store build doesn't ask, if the answer can't change anything.
 */
async function isPinBetaUser(isReadyForStore: boolean): Promise<boolean> {
  return (isReadyForStore || !isStoreBuild()) && isFeatureUnlocked(pin);
}

export async function isPinFeatureEnabled(): Promise<boolean> {
  // The two questions are asked at the same time, as each may wait for a service that doesn't
  // answer.
  const answers = await Promise.all([
    isPinBetaUser(pinReadiness.featureIsReadyForStore),
    isFeatureEnabledForCustomer(pinGate, pinReadiness, false),
  ]);
  return answers.includes(true);
}
