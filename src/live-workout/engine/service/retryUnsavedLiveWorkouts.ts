import type { getNetworkStatus } from '#platform/utilities';

type NetworkStatus = Pick<Awaited<ReturnType<typeof getNetworkStatus>>, 'isInternetReachable'>;

/**
 * Sends the workouts that wait, if the service can be reached. A pass that is under way is joined.
 *
 * Not built yet: none waits.
 */
export function retryUnsavedLiveWorkouts(_network: NetworkStatus): Promise<void> {
  return Promise.resolve();
}
