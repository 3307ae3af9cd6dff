import { afterFirstFigures } from '#core/lifecycle';
import { onAppStateChange } from '#native';

import { settleFirstWithdrawal } from './notices/firstWithdrawal';
import {
  leadsFromOnboarding,
  storeOobeUpdateInFeatureDiscoveryTracker,
} from './notices/onboarding';
import {
  deleteFeatureDiscoveryNotifications,
  processFeatureDiscoveryOnMainExperience,
  processFeatureDiscoveryOnReturn,
} from './notices/withdrawal';
import { startPushPreferencesUpdate } from './push/checkAndUpdatePushPreferences';
import { clearPreferencesInAsyncStorage } from './push/preferenceStorage';

let stopAwaitingReturn = () => {};

/**
 * Updates the notices when the main experience begins. People who return by themselves don't need
 * any, and those who come from onboarding should get them.
 */
export async function onMainExperience(): Promise<void> {
  stopAwaitingReturn();
  stopAwaitingReturn = onAppStateChange((state) => {
    if (state === 'active') void processFeatureDiscoveryOnReturn();
  });

  if (!leadsFromOnboarding()) {
    await afterFirstFigures();
    await processFeatureDiscoveryOnMainExperience();
  }
  settleFirstWithdrawal();
}

/** Updates the push preferences, as the time zone and the permission may have changed. */
export const onNewDay = (): void => startPushPreferencesUpdate('onMainExperience', null);

export async function onLogout(): Promise<void> {
  stopAwaitingReturn();
  await Promise.all([deleteFeatureDiscoveryNotifications(), clearPreferencesInAsyncStorage()]);
}

/**
 * Cleans up before a sign-in, as a session that the service has ended had no sign-out. Changes of
 * the tracker keep their order.
 */
export async function onLoginStart(): Promise<void> {
  await Promise.all([onLogout(), storeOobeUpdateInFeatureDiscoveryTracker('start')]);
}
