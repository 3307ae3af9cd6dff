import { recordCall, withSuccessRate } from '../callRecorder';
import { retry, type RetryOptions } from './retry';

export const defaultRetryCount = 3;
export const defaultRetryTimeout = 1000;

const SERVICE_NAME = 'RetryableAsync';

/** An error that makes `retryableAsync` try again. */
export class RetryableError extends Error {
  override name = 'RetryableError';
  readonly code: string | undefined;

  constructor(message?: string, code?: string, cause?: unknown) {
    super(message, { cause });
    this.code = code;
  }
}

/**
 * Wraps an operation, which is repeated while it fails with a `RetryableError`. Each call counts
 * its "SuccessRate" under the metric name, and "Retry" for every further attempt.
 */
export function retryableAsync<Args extends unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  metricName: string,
  {
    retries = defaultRetryCount,
    minTimeout = defaultRetryTimeout,
  }: Pick<RetryOptions, 'retries' | 'minTimeout'> = {},
): (...args: Args) => Promise<Result> {
  const options: RetryOptions = {
    retries,
    minTimeout,
    shouldRetry: (error) => error instanceof RetryableError,
    onRetry: () =>
      recordCall({
        serviceName: SERVICE_NAME,
        methodName: metricName,
        metricName: 'Retry',
        value: 1,
      }),
  };
  return (...args) =>
    withSuccessRate(SERVICE_NAME, metricName, () => retry(() => operation(...args), options));
}
