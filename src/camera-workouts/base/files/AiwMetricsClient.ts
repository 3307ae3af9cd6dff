import { useEffect } from 'react';

import type { WorkoutMode } from '#camera-workouts/vocabulary';
import { createMetrics, StandardMetricNames } from '#platform/metrics';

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

const createClientWithWorkoutModeDimension = (mode: WorkoutMode) =>
  createMetrics({
    serviceName: 'RivuzeAppAiw',
    pivots: [{ key: 'ZNWorkoutMode', getValue: () => mode }],
  });

/** What began in one workout is still recorded with its mode when the next one runs. */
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
