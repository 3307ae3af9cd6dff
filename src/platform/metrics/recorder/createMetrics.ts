/*
 * Binds the service name and pivots of one schema to `recordMetric`. The wrappers are built from
 * two watchers, one for success and errors and one for time, which run when a call has ended. The
 * latency timers get only the service name, so they don't know the schema's pivots.
 */
import { isAppActive, isTimeBetweenAppStateChange, Log } from '#platform/utilities';

import { describeFailure, errorMetricName } from '../failures';
import type { MetricsSchema } from '../MetricsSchema';
import { COUNTER_TYPE, recordMetric } from '../recordMetric';
import {
  executionTimeOf,
  successRateOf,
  watchAsyncCalls,
  watchCalls,
  type Call,
  type CallWatcher,
} from '../watchCalls';
import { createLatencyHelpers } from './createLatencyHelpers';
import type { MethodOf, MetricOf, MetricRecorder } from './MetricRecorder';

/**
 * Both checks are needed: a call made wholly in the background has no change of state between its
 * start and end.
 */
function stayedInForeground({ startedAt, endedAt }: Call): boolean {
  return isAppActive() && !isTimeBetweenAppStateChange(startedAt, endedAt);
}

/**
 * Creates the recorder of one service. This costs nothing, so do it at module level.
 *
 *     const sleepMetrics = createMetrics({
 *       serviceName: 'Sleep',
 *       metrics: { LoadNight: DECORATED_METRICS, OpenNight: ['Count'] },
 *     });
 *     const loadNight = sleepMetrics.decorateAsync('LoadNight')(async (day: string) => { … });
 *     sleepMetrics.recordCounter('OpenNight', 'Count');
 */
export function createMetrics<const Schema extends MetricsSchema>(
  schema: Schema,
): MetricRecorder<MethodOf<Schema>, MetricOf<Schema>> {
  const { serviceName, pivots } = schema;

  // The service and pivots come last, so they win over any that `one` carries.
  const record: MetricRecorder['record'] = (one) => recordMetric({ ...one, serviceName, pivots });

  function recordCounter(methodName: string, metric: string, value = 1) {
    record({ type: COUNTER_TYPE, methodName, metric, value });
  }

  function recordError(method: string, error: unknown) {
    recordCounter(method, errorMetricName(error));
  }

  function successRate(method: string, always = true): CallWatcher {
    return (call) => {
      if (always || stayedInForeground(call)) recordCounter(method, ...successRateOf(call));
      // `failure` is an object around the reason, so a thrown null still counts as a failure. The
      // foreground check above doesn't return early, which keeps errors counted and logged.
      if (!call.failure) return;

      recordError(method, call.failure.reason);
      Log.error(method, describeFailure(call.failure.reason));
    };
  }

  function time(method: string, always = true): CallWatcher {
    return (call) => {
      if (always || stayedInForeground(call)) recordCounter(method, ...executionTimeOf(call));
    };
  }

  return {
    ...createLatencyHelpers({ serviceName }),
    record,
    recordCounter,
    // This is intended: a recorder's durations have always been stored as counters, not as timers.
    recordDuration: recordCounter,
    recordError,
    successRateFunction: (method) => watchCalls(successRate(method)),
    successRateFunctionAsync: (method, always) => watchAsyncCalls(successRate(method, always)),
    timedFunction: (method) => watchCalls(time(method)),
    timedFunctionAsync: (method, always) => watchAsyncCalls(time(method, always)),
    // Watchers run in this order, so a failure gives `SuccessRate`, then the error, then the time.
    decorate: (method) => watchCalls(successRate(method), time(method)),
    decorateAsync: (method, always) =>
      watchAsyncCalls(successRate(method, always), time(method, always)),
  };
}
