// Functions with a schema:
export {
  DECORATED_METRICS,
  DEVICE_PIVOTS,
  StandardMetricNames,
  type Pivot,
  type PivotProvider,
} from './MetricsSchema';
export { navigationMetricsRecorder, platformMetricRecorder } from './platformMetrics';
export { createDebounceMetricUtils } from './recorder/createDebounceMetricUtils';
export { createLatencyHelpers } from './recorder/createLatencyHelpers';
export { createMetrics } from './recorder/createMetrics';
export { createRequestMetricUtils } from './recorder/createRequestMetricUtils';
export type { MetricRecorder } from './recorder/MetricRecorder';

// Functions without a schema:
export {
  applyDecorators,
  successRatePromise,
  successRatePromiseFunction,
  successRateSyncFunction,
  timedPromise,
  timedPromiseFunction,
  timedSyncFunction,
} from './by-source/decorators';
export { createTimer, MetricsTimer } from './by-source/MetricsTimer';
export {
  record,
  recordDuration,
  recordError,
  recordSuccessRate,
  recordWithNetworkInfo,
} from './by-source/record';
export { recordMetric } from './recordMetric';
export { sanitizeMetricString } from './sanitizeMetricString';

// Functions for screens:
export { perfComponentAnalysis } from './render-timing/perfComponentAnalysis';
export { perfPageAnalysis } from './render-timing/perfPageAnalysis';
export { usePerfAnalysis } from './render-timing/usePerfAnalysis';

// Functions for start-up:
export { installUtilityMetrics } from './installUtilityMetrics';
export { setRegisteredPivotProviders } from './pivots';
