import type { ActivitySessionOrigin } from '#biometrics/requests';
import { createMetrics } from '#platform/metrics';

type Origin = ActivitySessionOrigin | null | undefined;

/** It declares no names: most are joined with an origin at run time. */
export const liveWorkoutMetrics = createMetrics({ serviceName: 'LiveWorkout' });

/** Of the live heart-rate page. Activity's button starts what that page records. */
export const liveHeartRateMetrics = createMetrics({ serviceName: 'LiveHeartRate' });

/** Records under the plain name, and once more under the name followed by the origin. */
function splitByOrigin(origin: Origin, name: string, record: (name: string) => unknown): void {
  record(name);
  if (origin) record(`${name}${origin}`);
}

export function recordMetricWithActivityOrigin(
  origin: Origin,
  names: readonly string[],
  unit: 'Count' | 'SuccessRate',
  value: number,
): void {
  for (const name of names) {
    splitByOrigin(origin, name, (each) => liveWorkoutMetrics.recordCounter(each, unit, value));
  }
}

export function recordStartLatencyTimerWithActivityOrigin(origin: Origin, timer: string): void {
  splitByOrigin(origin, timer, (name) => liveWorkoutMetrics.startLatencyTimer(name));
}

/** Only a span that was spent wholly in the foreground counts. */
export function recordStopLatencyTimerWithActivityOrigin(origin: Origin, timer: string): void {
  splitByOrigin(origin, timer, (name) =>
    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency(name),
  );
}

export function clearLatencyTimerWithActivityOrigin(origin: Origin, timer: string): void {
  splitByOrigin(origin, timer, (name) => liveWorkoutMetrics.clearLatencyStartEvent(name));
}
