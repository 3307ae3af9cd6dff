import { followNetworkStatus, isKnownToBeOffline } from '#platform/utilities';

/** Waits for the network. Also ends when the workout ends. */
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
 * Makes a call that needs the network. While there is none, it waits and then tries again. Rejects
 * if the workout has ended.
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
