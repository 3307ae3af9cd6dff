import type { Accessory } from '#connectivity/accessory';
import { platformLogEvent } from '#platform/analytics';
import { getNetworkStatus } from '#platform/utilities';

function sendAccessoryConnectedEvent({ transport }: Accessory) {
  void platformLogEvent('accessory_connected', { transport });
}

function sendAccessoryConnectedWithInternetEvent({ transport }: Accessory) {
  void platformLogEvent('accessory_connected_with_internet', { transport });
}

export async function announceConnection(band: Accessory): Promise<void> {
  sendAccessoryConnectedEvent(band);
  const { isInternetReachable } = await getNetworkStatus();
  if (isInternetReachable) sendAccessoryConnectedWithInternetEvent(band);
}
