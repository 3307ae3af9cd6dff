import type { MetricsSchema } from '../MetricsSchema';
import type { MetricRecord } from '../recordMetric';
import type { AsyncWrapper, Wrapper } from '../watchCalls';

/**
 * A declared name, which the editor suggests, or any other text, because many names are created at
 * run time.
 */
type DeclaredOrAny<Name> = (Name & string) | (string & {});

type Declared<Schema extends MetricsSchema> = NonNullable<Schema['metrics']>;

export type MethodOf<Schema extends MetricsSchema> = DeclaredOrAny<keyof Declared<Schema>>;

export type MetricOf<Schema extends MetricsSchema> = DeclaredOrAny<
  Declared<Schema>[keyof Declared<Schema>][number]
>;

export interface LatencyResult {
  isLatencyRecordingSuccessful: boolean;
}

/**
 * Timers by name. A `key` distinguishes overlapping spans with the same name, and is never
 * recorded.
 */
export interface LatencyTimers<Name extends string = string> {
  /** Starts a timer. A second start replaces the first. */
  startLatencyTimer(name: Name, key?: string): void;
  /**
   * Stops a timer, and records "Latency" under the method `<service>.<name>`. With `logEvent`, it
   * also logs an event.
   */
  stopTimerAndRecordLatency(name: Name, logEvent?: boolean, key?: string): LatencyResult;
  /**
   * Stops a timer, and records it only if the application stayed in the foreground. Otherwise, its
   * start is kept.
   */
  stopTimerAndRecordForegroundOnlyLatency(
    name: Name,
    logEvent?: boolean,
    key?: string,
  ): LatencyResult;
  clearLatencyStartEvent(name: Name, key?: string): void;
}

/**
 * Records metrics of one service. Its functions can be used without their object.
 *
 * With `always` set to false, an asynchronous wrapper records rate and time only for calls during
 * which the application stayed in the foreground. Errors are always counted and logged.
 */
export interface MetricRecorder<
  Method extends string = string,
  Metric extends string = string,
> extends LatencyTimers<Method> {
  record(record: Omit<MetricRecord, 'serviceName' | 'pivots'>): void;
  /** Records a count. By default, it's 1. */
  recordCounter(method: Method, metric: Metric, value?: number): void;
  recordDuration(method: Method, metric: Metric, milliseconds: number): void;
  /** Counts 1 under the error's code, or else its name. A text is used as its own name. */
  recordError(method: Method, error: unknown): void;

  /** Records "SuccessRate" as 1 or 0. A failure is also counted by its name, and logged. */
  successRateFunction(method: Method): Wrapper;
  successRateFunctionAsync(method: Method, always?: boolean): AsyncWrapper;
  /** Records "ExecutionTime", or "ExecutionTime.FailedExecution". */
  timedFunction(method: Method): Wrapper;
  timedFunctionAsync(method: Method, always?: boolean): AsyncWrapper;
  /** Records success rate and time together. */
  decorate(method: Method): Wrapper;
  decorateAsync(method: Method, always?: boolean): AsyncWrapper;
}
