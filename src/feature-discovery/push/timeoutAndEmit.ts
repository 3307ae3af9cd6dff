import { timeout, TimeoutError } from '#platform/utilities';

/** The outcome within the limit. Before a `TimeoutError` is raised, `onTimeout` hears of it. */
export async function timeoutAndEmit<Result>(
  pending: Promise<Result>,
  limitMs: number,
  onTimeout: () => unknown,
): Promise<Result> {
  try {
    return await timeout(pending, limitMs);
  } catch (error) {
    // The caller is to learn of the time-out, not of a failure in reporting it.
    if (error instanceof TimeoutError)
      new Promise((resolve) => resolve(onTimeout())).catch(() => {});
    throw error;
  }
}
