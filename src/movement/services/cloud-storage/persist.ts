import { isKnownToBeOffline, ONE_MINUTE_MS, ONE_SECOND_MS, retry } from '#platform/utilities';

import { untilOnline } from '../untilOnline';

/** More than half an hour. The films are the only ones, and nobody has to wait for them. */
const PATIENCE = {
  retries: 25,
  factor: 1.2,
  minTimeout: 5 * ONE_SECOND_MS,
  maxTimeout: 5 * ONE_MINUTE_MS,
};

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
    ...PATIENCE,
    shouldRetry: () => !signal.aborted,
  });
}
