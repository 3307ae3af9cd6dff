import { timeout, TimeoutError } from '#platform/utilities';

/**
 * Waits for a result within the limit. When time is up, it calls `onTimeout` and rejects with a
 * `TimeoutError`.
 */
export async function timeoutAndEmit<Result>(
  pending: Promise<Result>,
  limitMs: number,
  onTimeout: () => unknown,
): Promise<Result> {
  try {
    return await timeout(pending, limitMs);
  } catch (error) {
    // If `onTimeout` fails, that is ignored, as the caller should get the `TimeoutError`.
    if (error instanceof TimeoutError)
      new Promise((resolve) => resolve(onTimeout())).catch(() => {});
    throw error;
  }
}
