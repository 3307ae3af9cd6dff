import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import {
  getNetworkStatus,
  isAppActive,
  isTimeBetweenAppStateChange,
  MOST_ATTEMPTS,
  monotonicNow,
  networkStatusSubject,
  ONE_SECOND_MS,
  retry,
  timeout,
  TimeoutError,
  waitToSendAgain,
  withTimeLimit,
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
 * Calls the factory for each attempt, and never rejects. The next attempt comes when
 * `waitToSendAgain` says so, and after the given delay. None starts after the overall limit, or once
 * the person has changed.
 */
export async function startNetworkActionWithRetry<Result>(
  promiseFactory: () => Promise<Result>,
  maxRetryCount = MOST_ATTEMPTS - 1,
  retryDelayMs = 0,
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
      minTimeout: retryDelayMs,
      factor: 1,
      retries: maxRetryCount,
      shouldRetry(error) {
        lastError = error;
        return !hasEnded && !(error instanceof PersonChangedError) && waitToSendAgain();
      },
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
