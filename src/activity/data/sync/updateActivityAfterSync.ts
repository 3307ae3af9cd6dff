import { DateTime } from 'luxon';

import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import type { UISyncEvent } from '#core/manifest';
import { createMetrics } from '#platform/metrics';
import { createRelativeTimeDay, createRelativeTimeWeek } from '#platform/relative-time';
import { describeError } from '#platform/utilities';

import { ActivityWorkoutDataSilo } from '../sessions/ActivityWorkoutDataSilo';
import { getCurrentViewingActivityDetailsPages } from '../sessions/openSession';
import { refreshAndInvalidateActivityDataToNewLatestDate } from './invalidation';
import { log } from './lastSyncDate';

const uiUpdateListenerMetrics = createMetrics({
  serviceName: 'RivuzeActivityShellUIUpdateListener',
  metrics: { RefreshAndInvalidate: ['Latency'], RefreshSessionDetailPage: ['Latency'] },
});

async function invalidateOpenSession(): Promise<void> {
  const sessionId = await getCurrentViewingActivityDetailsPages();
  if (sessionId) await ActivityWorkoutDataSilo.invalidate({ sessionId });
}

/** Resolves when today and this week are loaded again, or have had their time. The rest runs on. */
export async function updateActivityAfterSync({ traceId }: UISyncEvent): Promise<void> {
  const now = DateTime.now();

  uiUpdateListenerMetrics.startLatencyTimer('RefreshAndInvalidate');
  await refreshAndInvalidateActivityDataToNewLatestDate(
    now,
    [createRelativeTimeDay(now), createRelativeTimeWeek(now)],
    !traceId.startsWith(SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID),
  );
  uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAndInvalidate');

  uiUpdateListenerMetrics.startLatencyTimer('RefreshSessionDetailPage');
  invalidateOpenSession().catch((error: unknown) =>
    log.warn(`The open session stays as it is: ${describeError(error)}`),
  );
  uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshSessionDetailPage');
}
