import { useEffect } from 'react';

import type { WorkoutMode } from '#camera-workouts/vocabulary';
import { createMetrics, StandardMetricNames } from '#platform/metrics';

import type { AiwMetricName, CounterMetricTypes } from './metricNames';

/** Records metrics for one service, and adds the workout's mode to each. */
export interface AiwMetricsClient {
  /** Sets the mode. Call it before anything about a workout is recorded. */
  setupMetricsClientWithWorkoutMode(mode: WorkoutMode): void;
  /** Counts a metric. The qualifier separates different cases with the same name. */
  recordCount(name: AiwMetricName, qualifier?: string): void;
  /** Counts when the screen is first drawn, and again when a dependency changes. */
  useRecordCountMetric(name: AiwMetricName, dependencies: readonly unknown[]): void;
  recordSuccess(name: AiwMetricName): void;
  recordFailure(name: AiwMetricName): void;
  recordLatency(name: AiwMetricName, milliseconds: number): void;
  recordFailedExecutionTime(name: AiwMetricName, milliseconds: number): void;
  recordCounter(name: AiwMetricName, kind: CounterMetricTypes, value: number): void;
  startLatencyTimer(name: AiwMetricName): void;
  stopTimerAndRecordForegroundOnlyLatency(name: AiwMetricName): void;
  clearLatencyStartEvent(name: AiwMetricName): void;
  /** Counts and times each call. The result or error stays the same. */
  successAndTimeDecorateAsync<Arguments extends unknown[], Result>(
    name: AiwMetricName,
    operation: (...given: Arguments) => Promise<Result>,
  ): (...given: Arguments) => Promise<Result>;
}

const createClientWithWorkoutModeDimension = (mode: WorkoutMode) =>
  createMetrics({
    serviceName: 'RivuzeAppAiw',
    pivots: [{ key: 'ZNWorkoutMode', getValue: () => mode }],
  });

/**
 * The present recorder. An operation keeps the one it began with, so that its metrics have the
 * right mode even if the next workout is running.
 */
let recorder = createClientWithWorkoutModeDimension('Interactive');

const { SuccessRate, ExecutionTime, FailedExecutionTime } = StandardMetricNames;

const recordCount: AiwMetricsClient['recordCount'] = (name, qualifier = 'Count') =>
  recorder.recordCounter(name, qualifier);

export const aiwMetricsClient: AiwMetricsClient = {
  setupMetricsClientWithWorkoutMode(mode) {
    recorder = createClientWithWorkoutModeDimension(mode);
  },
  recordCount,
  useRecordCountMetric(name, dependencies) {
    // oxlint-disable-next-line react/exhaustive-deps -- The screen says what counts as another time.
    useEffect(() => recordCount(name), dependencies);
  },
  recordSuccess: (name) => recorder.recordCounter(name, SuccessRate, 1),
  recordFailure: (name) => recorder.recordCounter(name, SuccessRate, 0),
  recordLatency: (name, milliseconds) => recorder.recordDuration(name, ExecutionTime, milliseconds),
  recordFailedExecutionTime: (name, milliseconds) =>
    recorder.recordDuration(name, FailedExecutionTime, milliseconds),
  recordCounter: (name, kind, value) => recorder.recordCounter(name, kind, value),
  startLatencyTimer: (name) => recorder.startLatencyTimer(name),
  stopTimerAndRecordForegroundOnlyLatency: (name) =>
    void recorder.stopTimerAndRecordForegroundOnlyLatency(name),
  clearLatencyStartEvent: (name) => recorder.clearLatencyStartEvent(name),
  successAndTimeDecorateAsync:
    (name, operation) =>
    (...given) =>
      recorder.decorateAsync(name)(operation)(...given),
};
