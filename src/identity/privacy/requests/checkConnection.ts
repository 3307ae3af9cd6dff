import type { DomainAction } from '#core/manifest';
import { dispatch } from '#core/store';
import { NetworkDisconnectedError } from '#platform/privacy-client';
import { getNetworkStatus, Log } from '#platform/utilities';

/** Whether the internet can be reached; nothing when the phone can't tell. */
export function getConnectionStatus(): Promise<boolean | undefined> {
  return getNetworkStatus().then(
    ({ isInternetReachable }) => isInternetReachable,
    () => undefined,
  );
}

/**
 * After a failure, before anybody is told: offline, a `NetworkDisconnectedError` is stored and thrown
 * in its place. Once the person who has asked has left, neither the store nor a toast is to tell of it.
 */
export async function checkConnection(
  toAction: (error: unknown) => DomainAction,
  ensureSamePerson: () => void,
): Promise<void> {
  const isConnected = await getConnectionStatus();
  ensureSamePerson();
  if (isConnected) return;

  Log.warn(
    'PrivacyActions',
    'Received a Network Disconnected error while trying to delete by scope data',
  );
  const error = new NetworkDisconnectedError();
  dispatch(toAction(error));
  throw error;
}
