import type { WorkoutMode } from '#camera-workouts/vocabulary';

import type { AiwMetricName, CounterMetricTypes } from './metricNames';

/** Records under one service, with the workout's mode beside each metric. */
export interface AiwMetricsClient {
  /** Before anything of a workout is recorded. */
  setupMetricsClientWithWorkoutMode(mode: WorkoutMode): void;
  /** The qualifier tells the occurrences of one name apart. */
  recordCount(name: AiwMetricName, qualifier?: string): void;
  /** Once when the screen is first drawn, and again when a dependency changes. */
  useRecordCountMetric(name: AiwMetricName, dependencies: readonly unknown[]): void;
  recordSuccess(name: AiwMetricName): void;
  recordFailure(name: AiwMetricName): void;
  recordLatency(name: AiwMetricName, milliseconds: number): void;
  recordFailedExecutionTime(name: AiwMetricName, milliseconds: number): void;
  recordCounter(name: AiwMetricName, kind: CounterMetricTypes, value: number): void;
  startLatencyTimer(name: AiwMetricName): void;
  stopTimerAndRecordForegroundOnlyLatency(name: AiwMetricName): void;
  clearLatencyStartEvent(name: AiwMetricName): void;
  /** Counts and times each call, which settles as it does without. */
  successAndTimeDecorateAsync<Arguments extends unknown[], Result>(
    name: AiwMetricName,
    operation: (...given: Arguments) => Promise<Result>,
  ): (...given: Arguments) => Promise<Result>;
}

const recordNothing = () => {};

/** Not built yet: it records nothing. */
export const aiwMetricsClient: AiwMetricsClient = {
  setupMetricsClientWithWorkoutMode: recordNothing,
  recordCount: recordNothing,
  useRecordCountMetric: recordNothing,
  recordSuccess: recordNothing,
  recordFailure: recordNothing,
  recordLatency: recordNothing,
  recordFailedExecutionTime: recordNothing,
  recordCounter: recordNothing,
  startLatencyTimer: recordNothing,
  stopTimerAndRecordForegroundOnlyLatency: recordNothing,
  clearLatencyStartEvent: recordNothing,
  successAndTimeDecorateAsync: (_name, operation) => operation,
};
