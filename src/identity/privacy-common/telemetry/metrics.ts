import { createErrorMetricsRecording } from '#identity/verification';
import {
  createDebounceMetricUtils,
  createMetrics,
  createRequestMetricUtils,
  DECORATED_METRICS,
} from '#platform/metrics';

export const privacyMetrics = createMetrics({ serviceName: 'RivuzeAppPrivacy' });

const addClaimMetricsSchema = {
  serviceName: 'RivuzeAppPrivacyAddClaim',
  metrics: { SignUp: DECORATED_METRICS, EncryptClaim: DECORATED_METRICS },
};

export const addClaimMetricRecorder = createMetrics(addClaimMetricsSchema);
const addClaimRequestMetricRecorder = createRequestMetricUtils(addClaimMetricsSchema);
export const addClaimDebounceMetricRecorder = createDebounceMetricUtils(addClaimMetricsSchema);

export const { handleErrorMetricsRecording } = createErrorMetricsRecording(
  addClaimRequestMetricRecorder,
);
