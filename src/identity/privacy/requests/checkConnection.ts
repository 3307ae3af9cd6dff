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

/** After a failure: offline, a `NetworkDisconnectedError` is stored and thrown in its place. */
export async function checkConnection(toAction: (error: unknown) => DomainAction): Promise<void> {
  if (await getConnectionStatus()) return;

  Log.warn(
    'PrivacyActions',
    'Received a Network Disconnected error while trying to delete by scope data',
  );
  const error = new NetworkDisconnectedError();
  dispatch(toAction(error));
  throw error;
}
