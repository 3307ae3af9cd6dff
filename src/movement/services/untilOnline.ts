import { followNetworkStatus, isKnownToBeOffline } from '#platform/utilities';

/** Resolves at once, unless the phone says that it's offline: then when the internet is back. */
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
