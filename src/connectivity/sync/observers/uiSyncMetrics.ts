import { UI_SYNC_SERVICE } from '#connectivity/sync-state';
import { createMetrics, DECORATED_METRICS, DEVICE_PIVOTS } from '#platform/metrics';

/** The machine's own metrics come through it too, under the names that its rules give them. */
export const uiSyncMetrics = createMetrics({
  serviceName: UI_SYNC_SERVICE,
  metrics: {
    initializeSyncManager: DECORATED_METRICS,
    ReconnectBannerSurface: ['Count'],
    ReconnectedIn30SecondsAfterBannerSurface: ['SuccessRate'],
  },
  pivots: DEVICE_PIVOTS,
});
