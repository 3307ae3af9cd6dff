import type { MetricRecorder } from '#platform/metrics';
import { ONE_SECOND_MS, retry, withTimeLimit, type RetryOptions } from '#platform/utilities';

import { TimeoutError } from './errors';

const ATTEMPTS = 3;
/** So a service that hasn't answered once is asked again what has become of it. */
const TIME_LIMIT_MS = 20 * ONE_SECOND_MS;

/**
 * Makes the function that runs a service's operations: each up to three times, and with nobody
 * waiting longer than twenty seconds. The recorder counts attempts and repeats by operation.
 */
export function createRetriableExecution(
  recorder: Pick<MetricRecorder, 'recordCounter'>,
  { shouldRetry = () => true, ...waits }: Omit<RetryOptions, 'retries' | 'onRetry'> = {},
) {
  return function retriableExecution<Result>(
    methodName: string,
    operation: () => Promise<Result>,
  ): Promise<Result> {
    const count = (metric: string) => recorder.recordCounter(methodName, metric, 1);
    let isOver = false;

    const outcome = retry(
      (_bail, attempt) => {
        count(`ClientAttempts.${attempt}`);
        return operation();
      },
      {
        ...waits,
        retries: ATTEMPTS - 1,
        shouldRetry: (error) => !isOver && shouldRetry(error),
        onRetry: () => count('Request.ClientRetry'),
      },
    );
    return withTimeLimit(outcome, TIME_LIMIT_MS, () => {
      isOver = true;
      count('OverallTimeout');
      return new TimeoutError(`${methodName} had no answer for ${TIME_LIMIT_MS} ms.`);
    });
  };
}
