import type { ActivitySessionOrigin } from '#biometrics/requests';
import { createMetrics } from '#platform/metrics';

type Origin = ActivitySessionOrigin | null | undefined;

/** The names aren't declared, as most are joined with an origin at run time. */
export const liveWorkoutMetrics = createMetrics({ serviceName: 'LiveWorkout' });

/**
 * The metrics of the live heart-rate page. Activity's button starts the timers that this page
 * stops.
 */
export const liveHeartRateMetrics = createMetrics({ serviceName: 'LiveHeartRate' });

/** Records under the plain name, and again under the name with the origin. */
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

/** Only a time that was entirely in the foreground counts. */
export function recordStopLatencyTimerWithActivityOrigin(origin: Origin, timer: string): void {
  splitByOrigin(origin, timer, (name) =>
    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency(name),
  );
}

export function clearLatencyTimerWithActivityOrigin(origin: Origin, timer: string): void {
  splitByOrigin(origin, timer, (name) => liveWorkoutMetrics.clearLatencyStartEvent(name));
}
