import type { MetricRecorder } from '#platform/metrics';
import {
  ANSWER_LIMIT_MS,
  ONE_SECOND_MS,
  retry,
  waitToSendAgain,
  withTimeLimit,
  type RetryOptions,
} from '#platform/utilities';

import { TimeoutError } from './errors';

const ATTEMPTS = 3;
/**
 * How long to wait for all attempts. It ends before the limit of the request, so that a slow service
 * isn't asked again.
 */
const TIME_LIMIT_MS = ANSWER_LIMIT_MS - ONE_SECOND_MS;

/**
 * Creates the function that runs a service's operations. It tries each up to three times, as
 * `waitToSendAgain` says, within the time limit of one answer. Then it aborts the signal, so that
 * what was given up isn't done later. The recorder counts attempts and repeats by operation.
 */
export function createRetriableExecution(
  recorder: Pick<MetricRecorder, 'recordCounter'>,
  { shouldRetry = () => true, ...waits }: Omit<RetryOptions, 'retries' | 'onRetry'> = {},
) {
  return function retriableExecution<Result>(
    methodName: string,
    operation: (signal: AbortSignal) => Promise<Result>,
  ): Promise<Result> {
    const count = (metric: string) => recorder.recordCounter(methodName, metric, 1);
    const aborter = new AbortController();
    const { signal } = aborter;

    const outcome = retry(
      (_bail, attempt) => {
        count(`ClientAttempts.${attempt}`);
        return operation(signal);
      },
      {
        ...waits,
        retries: ATTEMPTS - 1,
        shouldRetry: async (error) =>
          !signal.aborted && (await shouldRetry(error)) && waitToSendAgain(),
        onRetry: () => count('Request.ClientRetry'),
      },
    );
    return withTimeLimit(outcome, TIME_LIMIT_MS, () => {
      aborter.abort();
      count('OverallTimeout');
      return new TimeoutError(`${methodName} had no answer for ${TIME_LIMIT_MS} ms.`);
    });
  };
}
