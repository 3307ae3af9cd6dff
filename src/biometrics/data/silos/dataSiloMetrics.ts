import { createMetrics } from '#platform/metrics';

/** For `createDataSilo`: measures the marks of stale data. */
export const dataSiloMetrics = createMetrics({
  serviceName: 'ActivityDataInvalidation',
  metrics: {
    markAsInvalidated: ['SuccessRate', 'ExecutionTime'],
    queryInvalidated: ['SuccessRate', 'ExecutionTime'],
    clearInvalidation: ['SuccessRate', 'ExecutionTime'],
  },
});
