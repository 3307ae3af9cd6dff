import type { MetricsSchema } from '../MetricsSchema';
import type { MetricRecord } from '../recordMetric';
import type { AsyncWrapper, Wrapper } from '../watchCalls';

/** The editor offers the declared names, and any other is accepted: many are built at run time. */
type DeclaredOrAny<Name> = (Name & string) | (string & {});

type Declared<Schema extends MetricsSchema> = NonNullable<Schema['metrics']>;

export type MethodOf<Schema extends MetricsSchema> = DeclaredOrAny<keyof Declared<Schema>>;

export type MetricOf<Schema extends MetricsSchema> = DeclaredOrAny<
  Declared<Schema>[keyof Declared<Schema>][number]
>;

export interface LatencyResult {
  isLatencyRecordingSuccessful: boolean;
}

/** Timers by name. A `key` keeps overlapping spans of one name apart, and is never recorded. */
export interface LatencyTimers<Name extends string = string> {
  /** A second start replaces the first. */
  startLatencyTimer(name: Name, key?: string): void;
  /** Records "Latency" under the method `<service>.<name>`; with `logEvent` an event too. */
  stopTimerAndRecordLatency(name: Name, logEvent?: boolean, key?: string): LatencyResult;
  /** The same for a span spent wholly in the foreground. Any other keeps its start. */
  stopTimerAndRecordForegroundOnlyLatency(
    name: Name,
    logEvent?: boolean,
    key?: string,
  ): LatencyResult;
  clearLatencyStartEvent(name: Name, key?: string): void;
}

/**
 * Records under one service. No operation needs its receiver: each may be handed on by itself.
 *
 * With `always` set to false, an asynchronous wrapper records rate and time only for a call that
 * was spent wholly in the foreground. Its error is counted and logged in any case.
 */
export interface MetricRecorder<
  Method extends string = string,
  Metric extends string = string,
> extends LatencyTimers<Method> {
  record(record: Omit<MetricRecord, 'serviceName' | 'pivots'>): void;
  /** Counts 1, unless a value is given. */
  recordCounter(method: Method, metric: Metric, value?: number): void;
  recordDuration(method: Method, metric: Metric, milliseconds: number): void;
  /** Counts 1 under the error's code, else its name. A text is its own name. */
  recordError(method: Method, error: unknown): void;

  /** "SuccessRate" 1 or 0. A failure is also counted by its name, and logged. */
  successRateFunction(method: Method): Wrapper;
  successRateFunctionAsync(method: Method, always?: boolean): AsyncWrapper;
  /** "ExecutionTime", or "ExecutionTime.FailedExecution". */
  timedFunction(method: Method): Wrapper;
  timedFunctionAsync(method: Method, always?: boolean): AsyncWrapper;
  /** Success rate and time together. */
  decorate(method: Method): Wrapper;
  decorateAsync(method: Method, always?: boolean): AsyncWrapper;
}
