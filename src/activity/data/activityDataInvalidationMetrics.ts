import { createMetrics } from '#platform/metrics';

/** The silos record the marks of stale data, and the update after a sync the rest. */
export const activityDataInvalidationMetrics = createMetrics({
  serviceName: 'ActivityDataInvalidation',
  metrics: {
    totalDataSync: ['ExecutionTime'],
    refreshSequence: ['ExecutionTime'],
    invalidationSequence: ['ExecutionTime'],
    daysInvalidated: ['Count'],
    weeksInvalidated: ['Count'],
    monthsInvalidated: ['Count'],
    markAsInvalidated: ['SuccessRate', 'ExecutionTime'],
    queryInvalidated: ['SuccessRate', 'ExecutionTime'],
    clearInvalidation: ['SuccessRate', 'ExecutionTime'],
    getLastActivityDataDate: ['Latency'],
    setLastActivityDataDate: ['Latency'],
  },
});
