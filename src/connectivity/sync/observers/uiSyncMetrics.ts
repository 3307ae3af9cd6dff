import { UI_SYNC_SERVICE } from '#connectivity/sync-state';
import { createMetrics, DECORATED_METRICS, DEVICE_PIVOTS } from '#platform/metrics';

/** The sync's metrics. The machine's own are also recorded here, with the names from its rules. */
export const uiSyncMetrics = createMetrics({
  serviceName: UI_SYNC_SERVICE,
  metrics: {
    initializeSyncManager: DECORATED_METRICS,
    ReconnectBannerSurface: ['Count'],
    ReconnectedIn30SecondsAfterBannerSurface: ['SuccessRate'],
  },
  pivots: DEVICE_PIVOTS,
});
