import { nativeModule } from '../nativeModule';

/** The dimensions of one value, by name. */
export type MetricPivots = Readonly<Record<string, string>>;

type MetricSink = (
  serviceName: string,
  methodName: string,
  metric: string,
  value: number,
  pivots: MetricPivots,
) => void;

/** Operational metrics. The phone gathers, stores and uploads them. */
export interface MetricsModule {
  recordCounter: MetricSink;
  recordTimer: MetricSink;
}

export const NativeMetrics = nativeModule<MetricsModule>('Metrics');
