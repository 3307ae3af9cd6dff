import { followNetworkStatus, isKnownToBeOffline } from '#platform/utilities';

/** The end of the workout ends it, too. */
export async function waitForNetwork(signal: AbortSignal): Promise<void> {
  if (signal.aborted || !(await isKnownToBeOffline()) || signal.aborted) return;
  await new Promise<void>((resolve) => {
    const end = () => {
      stopFollowing();
      resolve();
    };
    const stopFollowing = followNetworkStatus(({ isInternetReachable }) => {
      if (isInternetReachable) end();
    });
    signal.addEventListener('abort', end, { once: true });
  });
}

/**
 * For what needs the network. Offline nothing has failed: it waits, and calls again. What comes after
 * the workout's end is dropped, and this rejects.
 */
export async function callPatiently<Result>(
  signal: AbortSignal,
  call: () => Promise<Result>,
): Promise<Result> {
  while (!signal.aborted) {
    try {
      const result = await call();
      if (!signal.aborted) return result;
    } catch (error) {
      if (!signal.aborted && !(await isKnownToBeOffline())) throw error;
      await waitForNetwork(signal);
    }
  }
  throw new Error('The workout has ended');
}
