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

/** Who comes back by themselves needs no notices. Who comes out of onboarding is to get them. */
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

/** The time zone may be another, and the permission. */
export const onNewDay = (): void => startPushPreferencesUpdate('onMainExperience', null);

export async function onLogout(): Promise<void> {
  stopAwaitingReturn();
  await Promise.all([deleteFeatureDiscoveryNotifications(), clearPreferencesInAsyncStorage()]);
}

/** A session that the service has ended had no sign-out. The tracker's changes keep their order. */
export async function onLoginStart(): Promise<void> {
  await Promise.all([onLogout(), storeOobeUpdateInFeatureDiscoveryTracker('start')]);
}
