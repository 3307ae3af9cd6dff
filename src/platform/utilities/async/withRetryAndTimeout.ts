import { TimeoutError } from '../errors/TimeoutError';
import { retry, type RetryOptions } from './retry';
import { withTimeLimit } from './timeLimits';

export const DEFAULT_NON_ARVEX_TIMEOUT_MILLIS = 10_000;

interface RetryAndTimeoutOptions extends RetryOptions {
  /** The time limit of each attempt, in milliseconds. */
  timeout?: number;
}

/**
 * Like `retry`, with a time limit for each attempt. An attempt that exceeds it continues beside the
 * next, and its answer still counts. Otherwise, a slow service could never answer.
 */
export function retryWithTimeout<Result>(
  operation: () => Promise<Result>,
  { timeout = DEFAULT_NON_ARVEX_TIMEOUT_MILLIS, ...options }: RetryAndTimeoutOptions = {},
): Promise<Result> {
  const createError = () => new TimeoutError(`withRetryAndTimeout timeout ${timeout}`);

  return new Promise((resolve, reject) => {
    let answered: Promise<Result> | undefined;

    function attempt(): Promise<Result> {
      if (answered) return answered;
      const answer = operation();
      answer.then(
        (result) => {
          answered = answer;
          resolve(result);
        },
        () => {},
      );
      return withTimeLimit(answer, timeout, createError);
    }
    retry(attempt, options).then(resolve, reject);
  });
}

/** Wraps an operation so that each of its calls uses `retryWithTimeout`. */
export function withRetryAndTimeout(options?: RetryAndTimeoutOptions) {
  return <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
    (...args: Args) =>
      retryWithTimeout(() => operation(...args), options);
}
