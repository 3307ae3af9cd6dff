import { createMetrics } from '#platform/metrics';

export const LOG_TAG = 'LifecycleManager';

const serviceName = 'RivuzeAppPlatform';

const lifecycleMetricsSchema = {
  serviceName,
  metrics: { LifecycleManager: [], LifecycleTransition: ['SuccessRate'] },
} as const;

export const lifecycleMetricRecorder = createMetrics(lifecycleMetricsSchema);
