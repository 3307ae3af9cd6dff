/*
 * Creates two recorders for the platform's service, one that knows all the methods and one for
 * navigation alone. The entry for navigation is written once and goes into both schemas, so the
 * two can't drift apart.
 */
import { DECORATED_METRICS, DEVICE_PIVOTS, PLATFORM_SERVICE } from './MetricsSchema';
import { createMetrics } from './recorder/createMetrics';

const navigationMetrics = { 'RivuzeNavigation.handleDeepLinkingURI': ['SuccessRate'] } as const;

const platformMetricsSchema = {
  serviceName: PLATFORM_SERVICE,
  pivots: DEVICE_PIVOTS,
  metrics: {
    ...navigationMetrics,
    'Authentication.AccessTokenRefresh': ['Count'],
    'Authentication.AccountAccessTokenRefresh': ['Count'],
    'Authentication.QsnKvtAccessTokenRefresh': ['Count'],
    'Authentication.AccessTokenInvalidate': ['Count'],
    'Authentication.AccountAccessTokenInvalidate': ['Count'],
    'Authentication.QsnKvtAccessTokenInvalidate': ['Count'],
    SessionStarted: ['Count'],
    ExternalWebContent: DECORATED_METRICS,
    RivuzeAccessoryDeregister: DECORATED_METRICS,
    // These methods count errors, each under the error's own name.
    'Authentication.Login': [],
    LogsUpload: [],
    Oobe: [],
  },
} as const;

export const platformMetricRecorder = createMetrics(platformMetricsSchema);

/**
 * `metrics` has to follow the spread: it replaces the full list, while the service name and the
 * pivots stay.
 */
export const navigationMetricsRecorder = createMetrics({
  ...platformMetricsSchema,
  metrics: navigationMetrics,
});
