import {
  ANSWER_LIMIT_MS,
  retry,
  TimeoutError,
  waitToSendAgain,
  withTimeLimit,
} from '#platform/utilities';

import {
  CALL_TIMEOUT,
  insightsNetworkClientMetricsRecorder as metrics,
  OVERALL_TIMEOUT,
  recordFetchAttempts,
  RETRY_ATTEMPT,
} from './metrics';

/**
 * Tries again after each failure, as long as `waitToSendAgain` allows it. When the time is up, the
 * running call is aborted and no other follows.
 */
export function withRetries<Result>(
  method: string,
  call: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  let running: AbortController | undefined;
  let isOver = false;

  function timeOut(metric: string) {
    running?.abort();
    metrics.recordCounter(method, metric);
    return new TimeoutError();
  }

  const attempts = retry(
    async (_bail, attempt) => {
      if (isOver) throw new TimeoutError();
      recordFetchAttempts(method, attempt);
      if (attempt > 1) metrics.recordCounter(method, RETRY_ATTEMPT);
      running = new AbortController();
      return withTimeLimit(call(running.signal), ANSWER_LIMIT_MS, () => timeOut(CALL_TIMEOUT));
    },
    {
      retries: 1,
      minTimeout: 0,
      shouldRetry: (error) => !isOver && !(error instanceof TimeoutError) && waitToSendAgain(),
    },
  );

  return withTimeLimit(attempts, ANSWER_LIMIT_MS, () => {
    isOver = true;
    return timeOut(OVERALL_TIMEOUT);
  });
}
