/*
 * Declares which operations of the settings service are measured, and by which pivot their numbers
 * are split.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const qmtrRecorder = createMetrics({
  serviceName: 'RivuzeDeviceSettings',
  metrics: {
    retrieveAccessorySetting: DECORATED_METRICS,
    updateAccessorySetting: DECORATED_METRICS,
    addDeviceSettingUpdateEventHandler: DECORATED_METRICS,
  },
  pivots: ['OrvelDeviceType'],
});
