import { getNetworkStatus } from '#platform/utilities';

import { SettingsError } from './SettingsError';

/** Before each change of a setting: rejects with "NETWORK_UNAVAILABLE" while the phone is offline. */
export async function checkNetworkStatus(): Promise<void> {
  const { isInternetReachable } = await getNetworkStatus();
  if (!isInternetReachable) {
    throw new SettingsError('NETWORK_UNAVAILABLE', 'The phone is offline.');
  }
}
