import { createMetrics } from '#platform/metrics';

/** Measures how `createDataSilo` marks stale data. */
export const dataSiloMetrics = createMetrics({
  serviceName: 'ActivityDataInvalidation',
  metrics: {
    markAsInvalidated: ['SuccessRate', 'ExecutionTime'],
    queryInvalidated: ['SuccessRate', 'ExecutionTime'],
    clearInvalidation: ['SuccessRate', 'ExecutionTime'],
  },
});
