/*
 * Builds the metric helpers of the sign-in steps from one schema, so that the recorder, the
 * debounce recorder and the error handler share its service name and its two metrics, SignUp and
 * EncryptClaim.
 */
import { createErrorMetricsRecording } from '#identity/verification';
import {
  createDebounceMetricUtils,
  createMetrics,
  createRequestMetricUtils,
  DECORATED_METRICS,
} from '#platform/metrics';

const verificationInfoMetricsSchema = {
  serviceName: 'RivuzeAppSettingsVerificationInfo',
  metrics: { SignUp: DECORATED_METRICS, EncryptClaim: DECORATED_METRICS },
};

export const verificationInfoMetricRecorder = createMetrics(verificationInfoMetricsSchema);
export const verificationInfoDebounceMetricRecorder = createDebounceMetricUtils(
  verificationInfoMetricsSchema,
);

export const { handleErrorMetricsRecording } = createErrorMetricsRecording(
  createRequestMetricUtils(verificationInfoMetricsSchema),
);
