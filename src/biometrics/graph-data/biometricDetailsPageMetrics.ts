import { createMetrics } from '#platform/metrics';

/** Each counts 0 where a reading found its week of the month, and 1 where it didn't. */
export const biometricDetailsPageMetrics = createMetrics({
  serviceName: 'ActivityDataInvalidation',
  metrics: {
    monthlyBreakdownOutOfBoundsSparseIndex: ['Count'],
    legacyNonSparseIndexWeeklyMonthBreakdown: ['Count'],
    legacyWeeklyMonthBreakdownOutOfBoundsWeekNumber: ['Count'],
    legacyWeeklyMonthBreakdownInvalidateDate: ['Count'],
  },
});
