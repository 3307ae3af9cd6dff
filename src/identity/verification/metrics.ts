/*
 * Creates the metric recorders once, when the module loads, for the code entry and for the
 * claim-edit client.
 */
import {
  createDebounceMetricUtils,
  createMetrics,
  createRequestMetricUtils,
  DECORATED_METRICS,
} from '#platform/metrics';

import { createErrorMetricsRecording } from './failures/createErrorMetricsRecording';

/**
 * Shared by the three recorders below, so their counts fall under one service name. `SubmitCode`
 * and `SendNewCode` are also written as strings where requests are decorated and debounced, so
 * rename them together.
 */
const otpPrivacyMetricSchema = {
  serviceName: 'RivuzeAppIdentityPrivacy',
  metrics: { SubmitCode: DECORATED_METRICS, SendNewCode: DECORATED_METRICS },
};

export const otpPrivacyMetricRecorder = createMetrics(otpPrivacyMetricSchema);
export const otpPrivacyDebounceMetricRecorder = createDebounceMetricUtils(otpPrivacyMetricSchema);
const otpPrivacyRequestMetricRecorder = createRequestMetricUtils(otpPrivacyMetricSchema);

export const { handleErrorMetricsRecording, handleNoErrorMetricsRecording } =
  createErrorMetricsRecording(otpPrivacyRequestMetricRecorder);

export const rivuzeAppPersonAuthenticationClientMetricsRecorder = createMetrics({
  serviceName: 'RivuzeAppPersonAuthenticationClient',
  metrics: {
    initiateClaimEdit: DECORATED_METRICS,
    respondToClaimEditChallenge: DECORATED_METRICS,
    resendClaimEditChallenge: DECORATED_METRICS,
  },
});
