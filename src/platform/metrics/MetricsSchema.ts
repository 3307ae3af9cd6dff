/** A dimension of metrics. Its value is read for every record, so that has to be fast. */
export interface PivotProvider {
  key: string;
  /** The value. If it's undefined, the dimension is left out. */
  getValue(): string | number | boolean | undefined;
}

/** A provider, the key of a registered one, or a group of those, as in "HasDevice_*". */
export type Pivot = string | PivotProvider;

/**
 * The metrics of a folder. The names are a vocabulary for the editor, but others are recorded too.
 */
export interface MetricsSchema {
  serviceName: string;
  /** The metric names of each method. Leave it out if all names are created at run time. */
  metrics?: Readonly<Record<string, readonly string[]>>;
  pivots?: readonly Pivot[];
}

export const StandardMetricNames = {
  SuccessRate: 'SuccessRate',
  ExecutionTime: 'ExecutionTime',
  FailedExecutionTime: 'ExecutionTime.FailedExecution',
} as const;

/** The metrics of a method that uses `decorate` or `decorateAsync`, for its schema. */
export const DECORATED_METRICS = Object.values(StandardMetricNames);

/** Dimensions for the kind of band, and for the person's devices. */
export const DEVICE_PIVOTS = ['OrvelDeviceType', 'HasDevice_*'] as const;

/** The service name of the platform's own metrics. */
export const PLATFORM_SERVICE = 'RivuzeAppPlatform';
