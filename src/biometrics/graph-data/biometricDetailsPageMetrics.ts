import { createMetrics } from '#platform/metrics';

/**
 * These metrics count 0 for a reading that found its week of the month, and 1 for one that didn't.
 */
export const biometricDetailsPageMetrics = createMetrics({
  serviceName: 'ActivityDataInvalidation',
  metrics: {
    monthlyBreakdownOutOfBoundsSparseIndex: ['Count'],
    legacyNonSparseIndexWeeklyMonthBreakdown: ['Count'],
    legacyWeeklyMonthBreakdownOutOfBoundsWeekNumber: ['Count'],
    legacyWeeklyMonthBreakdownInvalidateDate: ['Count'],
  },
});
