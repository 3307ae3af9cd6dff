import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const CALL_TIMEOUT = 'PerCallTimeout';
export const OVERALL_TIMEOUT = 'OverallTimeout';
export const RETRY_ATTEMPT = 'RetryAttempt';

const USUAL_ATTEMPTS = 3;

export const insightsNetworkClientMetricsRecorder = createMetrics({
  serviceName: 'InsightsNetworkModule',
  metrics: {
    getAccessPool: DECORATED_METRICS,
    getInsightsWidgets: [CALL_TIMEOUT, OVERALL_TIMEOUT, RETRY_ATTEMPT],
    getInsightsWidgetsWithMapToken: DECORATED_METRICS,
    getInsightsWidgetsCallAttempt: DECORATED_METRICS,
    deserializeResponse: DECORATED_METRICS,
    getInsightsRemoteConfig: DECORATED_METRICS,
    getInsightsRemoteConfigCache: DECORATED_METRICS,
  },
});
const { recordCounter } = insightsNetworkClientMetricsRecorder;

export function recordRequestMetric(method: string, suffix: string): void {
  recordCounter(method, `Request.${suffix}`);
}

export function recordClientResponseMetric(method: string, { ok, status }: Response): void {
  recordRequestMetric(method, `ResponseCode.${status}`);
  if (ok) recordRequestMetric(method, 'Success');
  else if (status >= 500) recordRequestMetric(method, 'ServiceError');
  else if (status >= 400) recordRequestMetric(method, 'BadRequest');
}

export function recordFetchAttempts(method: string, attempt: number): void {
  recordCounter(method, `ClientAttempts.${attempt}`);
  if (attempt > USUAL_ATTEMPTS) recordCounter(method, 'ClientAttempts.ExtraAttempt');
}
