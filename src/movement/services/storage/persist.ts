import { isKnownToBeOffline, ONE_SECOND_MS, retry } from '#platform/utilities';

import { untilOnline } from '../untilOnline';

/** Together about as long as the page waits for something to move. */
const RETRY_COUNT = 10;
const RETRY_TIMEOUT = 5 * ONE_SECOND_MS;

interface Persistence {
  /** Nobody wants it any more. */
  signal: AbortSignal;
  onAttempt?: (attempt: number, hasSucceeded: boolean) => void;
}

/** Tries again and again. A dead network only makes it wait: that uses up no attempt. */
export function persist<Result>(
  act: () => Promise<Result>,
  { signal, onAttempt }: Persistence,
): Promise<Result> {
  async function attempt(number: number): Promise<Result> {
    await untilOnline();
    if (signal.aborted) throw new Error('It was abandoned');
    try {
      const result = await act();
      onAttempt?.(number, true);
      return result;
    } catch (error) {
      if (await isKnownToBeOffline()) return attempt(number);
      onAttempt?.(number, false);
      throw error;
    }
  }
  return retry((_bail, number) => attempt(number), {
    retries: RETRY_COUNT,
    factor: 1,
    minTimeout: RETRY_TIMEOUT,
    shouldRetry: () => !signal.aborted,
  });
}
