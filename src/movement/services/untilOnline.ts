import { followNetworkStatus, isKnownToBeOffline } from '#platform/utilities';

/** Resolves when there is internet, or at once if the phone doesn't say that it's offline. */
export async function untilOnline(): Promise<void> {
  if (!(await isKnownToBeOffline())) return;
  await new Promise<void>((resolve) => {
    const stop = followNetworkStatus(({ isInternetReachable }) => {
      if (!isInternetReachable) return;
      stop();
      resolve();
    });
  });
}
