import type { NetworkStatus } from '#platform/utilities';
import type { NetworkErrorType } from '#ui/pages';

/** Which error page takes the place of figures. A network that isn't known yet counts as there. */
export function resolvePageErrorType(
  network: Pick<NetworkStatus, 'isInternetReachable'> | undefined,
  hasData: boolean,
  isError: boolean,
): NetworkErrorType | undefined {
  if (hasData) return undefined;
  if (network?.isInternetReachable === false) return 'ConnectionError';
  return isError ? 'GenericError' : undefined;
}
