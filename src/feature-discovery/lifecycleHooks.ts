import { storeOobeUpdateInFeatureDiscoveryTracker } from './notices/onboarding';
import {
  deleteFeatureDiscoveryNotifications,
  processFeatureDiscoveryOnMainExperience,
} from './notices/withdrawal';
import { clearPreferencesInAsyncStorage } from './push/preferenceStorage';

export const onMainExperience = processFeatureDiscoveryOnMainExperience;

export async function onLogout(): Promise<void> {
  await Promise.all([deleteFeatureDiscoveryNotifications(), clearPreferencesInAsyncStorage()]);
}

/** A session that the service has ended had no sign-out. The tracker's changes keep their order. */
export async function onLoginStart(): Promise<void> {
  await Promise.all([onLogout(), storeOobeUpdateInFeatureDiscoveryTracker('start')]);
}
