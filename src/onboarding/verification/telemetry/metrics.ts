import { createErrorMetricsRecording } from '#identity/verification';
import {
  createDebounceMetricUtils,
  createMetrics,
  createRequestMetricUtils,
  DECORATED_METRICS,
} from '#platform/metrics';
import { debounce, DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

/** The code entry records "SubmitCode" and "SendNewCode" under the same service. */
const identityPrivacyMetricSchema = {
  serviceName: 'RivuzeAppIdentityPrivacy',
  metrics: {
    InitiatePrivacy: DECORATED_METRICS,
    SkipPrivacy: DECORATED_METRICS,
    CompletePrivacy: DECORATED_METRICS,
    SignUp: DECORATED_METRICS,
    EncryptClaim: DECORATED_METRICS,
  },
};

export const identityPrivacyMetricRecorder = createMetrics(identityPrivacyMetricSchema);
const identityPrivacyRequestMetricRecorder = createRequestMetricUtils(identityPrivacyMetricSchema);
export const identityPrivacyDebounceMetricRecorder = createDebounceMetricUtils(
  identityPrivacyMetricSchema,
);

export const { handleErrorMetricsRecording } = createErrorMetricsRecording(
  identityPrivacyRequestMetricRecorder,
);

/** Measures one of the step's operations, and keeps a double tap from starting it twice. */
export function asStepOperation<Args extends unknown[]>(
  method: keyof typeof identityPrivacyMetricSchema.metrics,
  operation: (...args: Args) => Promise<void>,
): (...args: Args) => Promise<void> {
  return debounce(
    identityPrivacyMetricRecorder.decorateAsync(method, false)(operation),
    DEFAULT_DEBOUNCE_DURATION,
    identityPrivacyDebounceMetricRecorder.getRecordDebounceEventFn(method),
  );
}
