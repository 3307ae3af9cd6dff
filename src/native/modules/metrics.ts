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

/** Operational metrics, which the phone collects, stores and uploads. */
export interface MetricsModule {
  recordCounter: MetricSink;
  recordTimer: MetricSink;
}

export const NativeMetrics = nativeModule<MetricsModule>('Metrics');
