import { createMetrics, createRequestMetricUtils, DECORATED_METRICS } from '#platform/metrics';

const identityPersonalizationMetricSchema = {
  serviceName: 'RivuzeAppIdentityPersonalization',
  metrics: {
    CreatePerson: DECORATED_METRICS,
    LoadPersons: DECORATED_METRICS,
    GetDataDeletionExecutions: DECORATED_METRICS,
    EnrollPersonEnrollmentBlockedCheck: DECORATED_METRICS,
    EnrollPerson: DECORATED_METRICS,
    PersonSelected: DECORATED_METRICS,
    RegisterPerson: DECORATED_METRICS,
  },
};

export type PersonalizationMethod = keyof typeof identityPersonalizationMetricSchema.metrics;

export const identityPersonalizationMetricRecorder = createMetrics(
  identityPersonalizationMetricSchema,
);
export const identityPersonalizationRequestMetricRecorder = createRequestMetricUtils(
  identityPersonalizationMetricSchema,
);

/** Records how long the person has waited for the work, even if it fails. */
export async function withLatency<Result>(
  method: PersonalizationMethod,
  work: () => Promise<Result>,
): Promise<Result> {
  identityPersonalizationMetricRecorder.startLatencyTimer(method);
  try {
    return await work();
  } finally {
    identityPersonalizationMetricRecorder.stopTimerAndRecordForegroundOnlyLatency(method);
  }
}
