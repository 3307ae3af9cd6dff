import type { UISyncEvent } from '#core/manifest';
import { createMetrics } from '#platform/metrics';
import { describeError, Log } from '#platform/utilities';

import { ActivityWorkoutDataSilo } from '../sessions/ActivityWorkoutDataSilo';
import { getCurrentViewingActivityDetailsPages } from '../sessions/openSession';
import { activitySummaries } from '../summary/activitySummaries';

const uiUpdateListenerMetrics = createMetrics({
  serviceName: 'RivuzeActivityShellUIUpdateListener',
  metrics: { RefreshAndInvalidate: ['Latency'], RefreshSessionDetailPage: ['Latency'] },
});

async function invalidateOpenSession(): Promise<void> {
  const sessionId = await getCurrentViewingActivityDetailsPages();
  if (sessionId) await ActivityWorkoutDataSilo.invalidate({ sessionId });
}

/**
 * Updates activity after a sync. Resolves when today and this week have been reloaded, or took too
 * long. The rest runs on.
 */
export async function updateActivityAfterSync(sync: UISyncEvent): Promise<void> {
  uiUpdateListenerMetrics.startLatencyTimer('RefreshAndInvalidate');
  await activitySummaries.updateAfterSync(sync);
  uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAndInvalidate');

  uiUpdateListenerMetrics.startLatencyTimer('RefreshSessionDetailPage');
  invalidateOpenSession().catch((error: unknown) =>
    Log.warn(
      'ActivityDataInvalidation',
      `The open session stays as it is: ${describeError(error)}`,
    ),
  );
  uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshSessionDetailPage');
}
