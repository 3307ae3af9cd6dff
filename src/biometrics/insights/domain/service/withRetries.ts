import { ONE_SECOND_MS, retry, TimeoutError, withTimeLimit } from '#platform/utilities';

import { UnhandledServiceError } from './errors';
import {
  CALL_TIMEOUT,
  insightsNetworkClientMetricsRecorder as metrics,
  OVERALL_TIMEOUT,
  recordFetchAttempts,
  RETRY_ATTEMPT,
} from './metrics';

// Nobody waits that long for an insight: the feed is dealt without those that are late.
const CALL_LIMIT_MS = 10 * ONE_SECOND_MS;
const OVERALL_LIMIT_MS = 20 * ONE_SECOND_MS;
const RETRIES = { retries: 2, minTimeout: 100 };

/**
 * Tries again after every failure, unless the service itself is ill. When the time is up, the call is
 * aborted and none follows.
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
      return withTimeLimit(call(running.signal), CALL_LIMIT_MS, () => timeOut(CALL_TIMEOUT));
    },
    {
      ...RETRIES,
      shouldRetry: (error) => !isOver && !(error instanceof UnhandledServiceError),
    },
  );

  return withTimeLimit(attempts, OVERALL_LIMIT_MS, () => {
    isOver = true;
    return timeOut(OVERALL_TIMEOUT);
  });
}
