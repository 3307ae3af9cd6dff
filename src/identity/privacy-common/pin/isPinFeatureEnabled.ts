import { isFeatureEnabledForCustomer, isFeatureUnlocked } from '#platform/configuration';
import { isStoreBuild } from '#platform/utilities';

import { pin, pinGate, pinReadiness } from '../features';

async function isPinBetaUser(isReadyForStore: boolean): Promise<boolean> {
  return (await isFeatureUnlocked(pin)) && (isReadyForStore || !isStoreBuild());
}

/** Rejects if the treatment can't be found out: a guessed no would lead a person past their PIN. */
export async function isPinFeatureEnabled(): Promise<boolean> {
  const isBetaUser = await isPinBetaUser(pinReadiness.featureIsReadyForStore);
  const isLaunched = await isFeatureEnabledForCustomer(pinGate, pinReadiness, false);
  return isBetaUser || isLaunched;
}
