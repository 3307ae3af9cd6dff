/*
 * Sets up the log and the metrics for push notifications, with separate groups for the access
 * token, the network requests and the update as a whole. Metric names are declared here in
 * advance, and the tests read them back by the same names.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const REMOTE_NOTIFICATION_LOG_TAG = 'PushNotifications';

export const log = createLogger(REMOTE_NOTIFICATION_LOG_TAG);

export const tokenMetrics = createMetrics({
  serviceName: 'PushNotificationsAccessTokenModule',
  metrics: { getMapToken: DECORATED_METRICS, getMapTokenBase: DECORATED_METRICS },
});

/**
 * Requests have one more metric than other methods, for running out of their overall time.
 */
const REQUEST_METRICS = [...DECORATED_METRICS, 'OverallTimeout'] as const;

export const networkMetrics = createMetrics({
  serviceName: 'NotificationsNetworkModule',
  metrics: {
    registerEndpoint: REQUEST_METRICS,
    getPreferences: REQUEST_METRICS,
    updatePreferences: REQUEST_METRICS,
  },
});

/**
 * The `getEndpointIdError` entries hold errors only, one for each cause, and are counted per
 * attempt: six failed attempts give six values.
 */
export const pushMetrics = createMetrics({
  serviceName: 'RemotePushNotifications',
  metrics: {
    getPreferencesFromAsyncStorage: DECORATED_METRICS,
    savePreferencesInAsyncStorage: DECORATED_METRICS,
    clearPreferencesInAsyncStorage: DECORATED_METRICS,
    updatePreferences: DECORATED_METRICS,
    checkAndUpdatePushPreferences: DECORATED_METRICS,
    'checkAndUpdatePushPreferences.afterOobe': DECORATED_METRICS,
    'checkAndUpdatePushPreferences.onMainExperience': DECORATED_METRICS,
    'checkAndUpdatePushPreferences.onFeatureDiscoverToggle': DECORATED_METRICS,
    getEndpointIdFromNative: DECORATED_METRICS,
    'getEndpointIdError.noMethod': ['Error'],
    'getEndpointIdError.null': ['Error'],
    'getEndpointIdError.empty': ['Error'],
  },
});
