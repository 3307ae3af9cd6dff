import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import {
  getNetworkStatus,
  isAppActive,
  isTimeBetweenAppStateChange,
  maySendAgain,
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
  /** Whether the application was in the foreground from the request's start to its end. */
  isInForeground: boolean;
  /** Whether there was internet when the request ended. */
  isInternetReachable: boolean;
}

export type RequestResult<Result> = RequestSuccess<Result> | RequestFailure;

/** Callers give up after 30 seconds, and should hear the real error first. */
const DEFAULT_OVERALL_TIMEOUT_MS = 29 * ONE_SECOND_MS;

function pacingOf(retryDelayMs: number | undefined): RetryOptions {
  return retryDelayMs === undefined
    ? { minTimeout: ONE_SECOND_MS, factor: 2 }
    : { minTimeout: retryDelayMs, factor: 1 };
}

/**
 * Whether there is internet. If the phone doesn't answer, the last known state counts. Without one,
 * the network isn't blamed.
 */
async function checkInternet(): Promise<boolean> {
  const status = await timeout(getNetworkStatus(), ONE_SECOND_MS).catch(() =>
    networkStatusSubject.getValue(),
  );
  return status?.isInternetReachable ?? true;
}

/**
 * Calls the factory for each attempt, and never rejects. By default it waits 1 second before the
 * second attempt, then 2. No attempt starts after the overall limit, once the person has changed, or
 * when `maySendAgain` says no.
 */
export async function startNetworkActionWithRetry<Result>(
  promiseFactory: () => Promise<Result>,
  maxRetryCount = 1,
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
      // The clock is checked too: on a phone that has slept, this timer fires before the one of the
      // limit.
      if (hasEnded || Date.now() >= deadline) bail(timeIsUp);
      // For another person, the attempt would carry the wrong token, and write into the wrong
      // records.
      ensureSamePerson();
      retryCount = attempt - 1;
      return promiseFactory();
    },
    {
      ...pacingOf(retryDelayMs),
      retries: maxRetryCount,
      shouldRetry: (error) => !hasEnded && !(error instanceof PersonChangedError) && maySendAgain(),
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
