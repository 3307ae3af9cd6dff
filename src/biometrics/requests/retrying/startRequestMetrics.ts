/*
 * Measures one request from its start to its result. Starting it sets off three timers, as the
 * outcome isn't known yet, and the returned function stops those that fit the result and records
 * the counters. A success counts as 1 and a failure as 0 in the success rates, so both outcomes
 * have to be recorded for a rate to mean anything.
 */
import { createMetrics } from '#platform/metrics';

import type { RequestFailure, RequestResult } from './startNetworkActionWithRetry';

const REQUEST_METRICS = {
  Success: ['ExecutionTime', 'SuccessRate'],
  /** Leaves out failures that the background or a missing network explains. */
  SuccessForegroundInternet: ['ExecutionTime', 'SuccessRate'],
  Error: ['ExecutionTime', 'Error'],
  SuccessRetryCount: ['Count'],
  ErrorRetryCount: ['Count'],
  ErrorTimeoutCount: ['Count'],
  ErrorInBackground: ['Error'],
  ErrorNoInternet: ['Error'],
};

const SUCCESSES = ['SuccessForegroundInternet', 'Success'] as const;

/** Starts the timers of one request. The returned function records its result. */
export function startRequestMetrics(serviceName: string, key: string) {
  // A recorder of its own, so that requests under one key never meet in a timer.
  const metrics = createMetrics({ serviceName, metrics: REQUEST_METRICS });
  const { recordCounter, recordError } = metrics;
  const stopTimer = (name: keyof typeof REQUEST_METRICS) =>
    metrics.stopTimerAndRecordForegroundOnlyLatency(name, false, key);

  function recordSuccess(retryCount: number) {
    recordCounter('SuccessRetryCount', 'Count', retryCount);
    for (const name of SUCCESSES) {
      stopTimer(name);
      recordCounter(name, 'SuccessRate', 1);
    }
  }

  function recordFailure(failure: RequestFailure) {
    const { subtype, retryCount, isInForeground, isInternetReachable } = failure;
    // A timeout counts as one event, whatever the number of repeats before it.
    if (subtype === 'FetchError') recordCounter('ErrorRetryCount', 'Count', retryCount);
    else recordCounter('ErrorTimeoutCount', 'Count');

    // Offline, a failure after two repeats records `ErrorRetryCount` 2, `Success` 0 and
    // `ErrorNoInternet`, but nothing here.
    if (isInForeground && isInternetReachable) {
      recordCounter('SuccessForegroundInternet', 'SuccessRate', 0);
    }
    recordCounter('Success', 'SuccessRate', 0);
    stopTimer('Error');
    if (!isInternetReachable) recordError('ErrorNoInternet', 'Error');
    if (!isInForeground) recordError('ErrorInBackground', 'Error');
  }

  // The timers of the outcome that doesn't occur are left unstopped.
  for (const name of [...SUCCESSES, 'Error']) metrics.startLatencyTimer(name, key);
  return (result: RequestResult<unknown>): void =>
    result.type === 'Success' ? recordSuccess(result.retryCount) : recordFailure(result);
}
