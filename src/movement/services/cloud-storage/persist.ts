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
/**
 * These take more than half an hour. The films are the only copies, and nobody has to wait for
 * them.
 */
const MOST_FAILURES = 25;

export interface Persistence {
  /** Aborted when nobody wants the film any more. */
  signal: AbortSignal;
  onAttempt?: (attempt: number, hasSucceeded: boolean) => void;
}

/**
 * Repeats an upload. It's given up only if the upload itself is at fault. While there is no
 * network, or the service accepts nothing at all, it waits.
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
