import { isKnownToBeOffline } from '#platform/utilities';

import { SettingsError } from './SettingsError';

/**
 * Rejects with "NETWORK_UNAVAILABLE" while the phone is offline. Call it before each change of a
 * setting.
 */
export async function checkNetworkStatus(): Promise<void> {
  if (await isKnownToBeOffline()) {
    throw new SettingsError('NETWORK_UNAVAILABLE', 'The phone is offline.');
  }
}
