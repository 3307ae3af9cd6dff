import {
  type Bail,
  isKnownToBeOffline,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  retry,
} from '#platform/utilities';

import { untilOnline } from '../untilOnline';

const PATIENCE = {
  retries: Infinity,
  factor: 1.2,
  minTimeout: 5 * ONE_SECOND_MS,
  maxTimeout: 5 * ONE_MINUTE_MS,
};
/** More than half an hour. The films are the only ones, and nobody has to wait for them. */
const MOST_FAILURES = 25;

export interface Persistence {
  /** Nobody wants it any more. */
  signal: AbortSignal;
  onAttempt?: (attempt: number, hasSucceeded: boolean) => void;
}

/**
 * Tries again and again. Only what fails by its own fault is given up: a dead network, or a service that
 * takes nothing at all, makes it wait for as long as that lasts.
 */
export function persist<Result>(
  act: () => Promise<Result>,
  {
    signal,
    onAttempt,
    isOwnFault,
  }: Persistence & { isOwnFault: (error: unknown) => boolean | Promise<boolean> },
): Promise<Result> {
  let failures = 0;

  async function attempt(bail: Bail, number: number): Promise<Result> {
    await untilOnline();
    if (signal.aborted) throw new Error('It was abandoned');
    try {
      const result = await act();
      onAttempt?.(number, true);
      return result;
    } catch (error) {
      if (await isKnownToBeOffline()) return attempt(bail, number);
      onAttempt?.(number, false);
      if (!signal.aborted && (await isOwnFault(error))) failures += 1;
      if (failures > MOST_FAILURES) bail(error);
      throw error;
    }
  }
  return retry(attempt, { ...PATIENCE, shouldRetry: () => !signal.aborted });
}
