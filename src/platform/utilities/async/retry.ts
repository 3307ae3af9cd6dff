import { getAppState } from '../phone/appState';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { sleep } from './sleep';

export interface RetryOptions {
  /** Further attempts after the first. */
  retries?: number;
  /** By how much each wait is longer than the one before. */
  factor?: number;
  /** The first wait, in milliseconds. */
  minTimeout?: number;
  maxTimeout?: number;
  /** Stretches each wait by up to as much again, so that many phones don't return together. */
  randomize?: boolean;
  /** Which failures deserve another attempt. Left out, all do. */
  shouldRetry?: (error: unknown) => boolean | Promise<boolean>;
  /** Hears of each failure that another attempt will follow, with the failed attempt's number. */
  onRetry?: (error: unknown, attempt: number) => void;
  /** What began on screen isn't tried again once the user has left the application. */
  bailOnExit?: boolean;
}

/** Ends the attempt, and the whole with this error. */
export type Bail = (error: unknown) => never;

function waitAfter(attempt: number, options: RetryOptions): number {
  const { factor = 2, minTimeout = ONE_SECOND_MS, maxTimeout = Infinity, randomize } = options;
  const stretch = randomize ? 1 + Math.random() : 1;
  return Math.min(stretch * minTimeout * factor ** (attempt - 1), maxTimeout);
}

/** Runs the operation until it succeeds or the retries are used up. Attempts count from 1. */
export async function retry<Result>(
  operation: (bail: Bail, attempt: number) => Promise<Result>,
  options: RetryOptions = {},
): Promise<Result> {
  const { retries = 3, shouldRetry = () => true, onRetry, bailOnExit = false } = options;
  const endsOnExit = bailOnExit && getAppState() !== 'background';
  const hasExited = () => endsOnExit && getAppState() === 'background';

  let hasBailed = false;
  const bail: Bail = (error) => {
    hasBailed = true;
    throw error;
  };

  for (let attempt = 1; ; attempt += 1) {
    try {
      return await operation(bail, attempt);
    } catch (error) {
      const isFinal = hasBailed || attempt > retries || !(await shouldRetry(error));
      if (isFinal || hasExited()) throw error;
      onRetry?.(error, attempt);
      await sleep(waitAfter(attempt, options));
      if (hasExited()) throw error;
    }
  }
}
