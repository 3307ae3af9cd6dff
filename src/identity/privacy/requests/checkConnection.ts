import type { DomainAction } from '#core/manifest';
import { dispatch } from '#core/store';
import { NetworkDisconnectedError } from '#platform/privacy-client';
import { getNetworkStatus, Log } from '#platform/utilities';

/** Whether the internet can be reached. Undefined when the phone doesn't know. */
export function getConnectionStatus(): Promise<boolean | undefined> {
  return getNetworkStatus().then(
    ({ isInternetReachable }) => isInternetReachable,
    () => undefined,
  );
}

/**
 * Call it after a failure. Without a network, it stores and throws a `NetworkDisconnectedError`
 * instead. If the person has changed, it only throws, so that neither the store nor a toast reports
 * anything.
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
