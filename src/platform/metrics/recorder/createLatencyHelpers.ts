/*
 * Measures named spans by keeping the start of each in a map and subtracting it from the clock at
 * the stop. The map belongs to one call of the factory, and the returned functions share it. A
 * stop that finds no start records nothing and reports false instead of throwing. The
 * foreground-only stop makes its own checks first, then hands over to the plain stop, which
 * records the span and removes its start.
 */
import { platformLogEvent } from '#platform/analytics';
import { isAppActive, isTimeBetweenAppStateChange, Log, monotonicNow } from '#platform/utilities';

import { recordDuration } from '../by-source/record';
import type { MetricsSchema } from '../MetricsSchema';
import type { LatencyResult, LatencyTimers, MethodOf } from './MetricRecorder';

function timerKeyOf(name: string, key: string | undefined): string {
  return key ? `${name}_${key}` : name;
}

/** Creates only the latency timers of a recorder. Each call creates separate timers. */
export function createLatencyHelpers<const Schema extends MetricsSchema>({
  serviceName,
}: Schema): LatencyTimers<MethodOf<Schema>> {
  const starts = new Map<string, number>();
  const debug = (message: string) => Log.debug(`LatencyMetric.${serviceName}`, message);

  function ignore(reason: string): LatencyResult {
    debug(`${reason}. Ignoring.`);
    return { isLatencyRecordingSuccessful: false };
  }

  function startLatencyTimer(name: string, key?: string) {
    const timerKey = timerKeyOf(name, key);
    if (starts.has(timerKey)) {
      debug(`Latency metric event for ${timerKey} already exits. Overwriting.`);
    }

    const now = monotonicNow();
    starts.set(timerKey, now);
    debug(`Setting latency metric start event for ${timerKey} at precise time ${now}`);
  }

  function stopTimerAndRecordLatency(name: string, logEvent = false, key?: string): LatencyResult {
    const timerKey = timerKeyOf(name, key);
    const startedAt = starts.get(timerKey);
    // The comparison is with undefined, because a start time of 0 would be valid.
    if (startedAt === undefined) {
      return ignore(`There is no corresponding latency start for metric ${name}`);
    }

    const latency = monotonicNow() - startedAt;
    starts.delete(timerKey);
    // This function takes the value before the metric, unlike the recorder's own `recordDuration`.
    // The service becomes part of the method, as in `Scan.Result`.
    recordDuration(`${serviceName}.${name}`, latency, 'Latency');
    if (logEvent) void platformLogEvent(name, {}, { latency });
    debug(`Recorded latency metric ${name} with latency=${latency}`);
    return { isLatencyRecordingSuccessful: true };
  }

  function stopTimerAndRecordForegroundOnlyLatency(name: string, logEvent = false, key?: string) {
    const timerKey = timerKeyOf(name, key);
    const startedAt = starts.get(timerKey);
    if (startedAt === undefined) {
      return ignore(`There is no corresponding latency start for metric ${timerKey}`);
    }
    // Both refusals below return before anything is deleted, so a plain stop can still record the
    // span.
    if (isTimeBetweenAppStateChange(startedAt, monotonicNow())) {
      return ignore(
        `Metric ${timerKey} has been identified as an outlier (included background time)`,
      );
    }
    // A span that lay wholly in the background contains no change of state, so the check above
    // lets it through.
    if (!isAppActive()) {
      return ignore(`Metric ${timerKey} finished while the app was in the background`);
    }
    return stopTimerAndRecordLatency(name, logEvent, key);
  }

  function clearLatencyStartEvent(name: string, key?: string) {
    const timerKey = timerKeyOf(name, key);
    if (starts.delete(timerKey)) debug(`Cleared latency metric start event for ${timerKey}`);
  }

  return {
    startLatencyTimer,
    stopTimerAndRecordLatency,
    stopTimerAndRecordForegroundOnlyLatency,
    clearLatencyStartEvent,
  };
}
