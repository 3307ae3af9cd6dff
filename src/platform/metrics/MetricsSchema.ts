/** A dimension of metrics. It is read at every recording, so it has to be cheap. */
export interface PivotProvider {
  key: string;
  /** Without a value the dimension is left out. */
  getValue(): string | number | boolean | undefined;
}

/** A provider, the key of a registered one, or a family of those, as in "HasDevice_*". */
export type Pivot = string | PivotProvider;

/** What a room records. The names are its vocabulary: others are recorded all the same. */
export interface MetricsSchema {
  serviceName: string;
  /** The metric names of each method. Left out where all names are built at run time. */
  metrics?: Readonly<Record<string, readonly string[]>>;
  pivots?: readonly Pivot[];
}

export const StandardMetricNames = {
  SuccessRate: 'SuccessRate',
  ExecutionTime: 'ExecutionTime',
  FailedExecutionTime: 'ExecutionTime.FailedExecution',
} as const;

/** What a schema declares for a method under `decorate` or `decorateAsync`. */
export const DECORATED_METRICS = Object.values(StandardMetricNames);

/** Splits metrics by the kind of band, and by which devices the person has. */
export const DEVICE_PIVOTS = ['OrvelDeviceType', 'HasDevice_*'] as const;

/** The service of the platform's own metrics. */
export const PLATFORM_SERVICE = 'RivuzeAppPlatform';
