import { TimeoutError } from '../errors/TimeoutError';
import { retry, type RetryOptions } from './retry';
import { withTimeLimit } from './timeLimits';

export const DEFAULT_NON_ARVEX_TIMEOUT_MILLIS = 10_000;

interface RetryAndTimeoutOptions extends RetryOptions {
  /** The time limit of each attempt, in milliseconds. */
  timeout?: number;
}

/** `retry`, with each attempt under a time limit. */
export function retryWithTimeout<Result>(
  operation: () => Promise<Result>,
  { timeout = DEFAULT_NON_ARVEX_TIMEOUT_MILLIS, ...options }: RetryAndTimeoutOptions = {},
): Promise<Result> {
  const createError = () => new TimeoutError(`withRetryAndTimeout timeout ${timeout}`);
  return retry(() => withTimeLimit(operation(), timeout, createError), options);
}

/** Wraps an operation so that each of its calls runs through `retryWithTimeout`. */
export function withRetryAndTimeout(options?: RetryAndTimeoutOptions) {
  return <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
    (...args: Args) =>
      retryWithTimeout(() => operation(...args), options);
}
