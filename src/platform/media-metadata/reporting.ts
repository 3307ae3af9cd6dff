/*
 * Creates the log and the metrics recorder that the media metadata code shares, both under the
 * same client name.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const LOG_TAG = 'MediaMetadataClient';

export const log = createLogger(LOG_TAG);

export const DataManagementMetrics = createMetrics({
  serviceName: 'MediaMetadataClient',
  metrics: {
    getQsnIdenzaCredentials: DECORATED_METRICS,
    getMediaMetadataMapForAssetIds: DECORATED_METRICS,
  },
});
