import { getAppState } from '../phone/appState';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { sleep } from './sleep';

export interface RetryOptions {
  /** The number of further attempts after the first. */
  retries?: number;
  /** The factor by which each wait is longer than the one before. */
  factor?: number;
  /** The first wait, in milliseconds. */
  minTimeout?: number;
  maxTimeout?: number;
  /**
   * Whether to extend each wait randomly, up to double, so that many phones don't return at the
   * same time.
   */
  randomize?: boolean;
  /** Decides which failures are worth another attempt. By default, all are. */
  shouldRetry?: (error: unknown) => boolean | Promise<boolean>;
  /**
   * Called after each failure that another attempt will follow, with the failed attempt's number.
   */
  onRetry?: (error: unknown, attempt: number) => void;
  /** Whether to stop repeating when the user has left the application. */
  bailOnExit?: boolean;
}

/** Ends the attempt and all repeats with this error. */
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
