import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import { isServiceIll } from '#platform/health-data';
import {
  getNetworkStatus,
  isAppActive,
  isTimeBetweenAppStateChange,
  monotonicNow,
  networkStatusSubject,
  ONE_SECOND_MS,
  retry,
  timeout,
  TimeoutError,
  withTimeLimit,
  type RetryOptions,
} from '#platform/utilities';

export interface RequestSuccess<Result> {
  type: 'Success';
  result: Result;
  retryCount: number;
}

export interface RequestFailure {
  type: 'Error';
  /** The attempts have failed, or the overall limit has run out. */
  subtype: 'FetchError' | 'Timeout';
  /** Absent when the time ran out during the first attempt. */
  lastError?: unknown;
  retryCount: number;
  /** From its start to its end. */
  isInForeground: boolean;
  /** When the request ended. */
  isInternetReachable: boolean;
}

export type RequestResult<Result> = RequestSuccess<Result> | RequestFailure;

const DEFAULT_RETRY_COUNT = 2;
/** Callers give up after 30 seconds, and should hear the real error first. */
const DEFAULT_OVERALL_TIMEOUT_MS = 25 * ONE_SECOND_MS;

function pacingOf(retryDelayMs: number | undefined): RetryOptions {
  return retryDelayMs === undefined
    ? { minTimeout: ONE_SECOND_MS, factor: 2 }
    : { minTimeout: retryDelayMs, factor: 1 };
}

/** If the phone doesn't tell, the last that was known; and no blame on the network without one. */
async function checkInternet(): Promise<boolean> {
  const status = await timeout(getNetworkStatus(), ONE_SECOND_MS).catch(() =>
    networkStatusSubject.getValue(),
  );
  return status?.isInternetReachable ?? true;
}

/**
 * Calls the factory for each attempt, and never rejects. Unless a delay is given it waits 1 second,
 * then 2. No attempt starts after the overall limit, for an ill service, or once the person has changed.
 */
export async function startNetworkActionWithRetry<Result>(
  promiseFactory: () => Promise<Result>,
  maxRetryCount = DEFAULT_RETRY_COUNT,
  retryDelayMs?: number,
  overallTimeoutMs = DEFAULT_OVERALL_TIMEOUT_MS,
): Promise<RequestResult<Result>> {
  const ensureSamePerson = createPersonCheck();
  const startedAt = monotonicNow();
  const deadline = Date.now() + overallTimeoutMs;
  const timeIsUp = new TimeoutError('The overall time limit has run out.');
  let hasEnded = false;
  let retryCount = 0;
  let lastError: unknown;

  const attempts = retry(
    (bail, attempt) => {
      // The clock too: on a phone that has slept, this timer fires before the limit's own.
      if (hasEnded || Date.now() >= deadline) bail(timeIsUp);
      // It would go out with the new person's token, and write into their records.
      ensureSamePerson();
      retryCount = attempt - 1;
      return promiseFactory();
    },
    {
      ...pacingOf(retryDelayMs),
      retries: maxRetryCount,
      shouldRetry: (error) => !(error instanceof PersonChangedError || isServiceIll(error)),
      onRetry: (error) => (lastError = error),
    },
  );

  try {
    const result = await withTimeLimit(attempts, overallTimeoutMs, () => timeIsUp);
    return { type: 'Success', result, retryCount };
  } catch (error) {
    hasEnded = true;
    return {
      type: 'Error',
      subtype: error === timeIsUp ? 'Timeout' : 'FetchError',
      lastError: error === timeIsUp ? lastError : error,
      retryCount,
      isInForeground: isAppActive() && !isTimeBetweenAppStateChange(startedAt, monotonicNow()),
      isInternetReachable: await checkInternet(),
    };
  }
}
