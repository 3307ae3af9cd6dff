import { createErrorMetricsRecording } from '#identity/verification';
import {
  createDebounceMetricUtils,
  createMetrics,
  createRequestMetricUtils,
  DECORATED_METRICS,
} from '#platform/metrics';
import { debounce, DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

/** Metrics of the verification. The code entry also records "SubmitCode" and "SendNewCode" here. */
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

/** Measures an operation of this step, and ignores double taps. */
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
