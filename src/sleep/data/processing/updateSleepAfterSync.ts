/*
 * Handles the end of a sync in two stages. The manager of the followed nights is told first, and
 * that is awaited; then the remaining summaries are refreshed without anyone waiting for them. A
 * failure in the first stage is logged and doesn't stop the second, unless the person has changed.
 * Both stages take the trace id from the sync event and time themselves.
 */
import { DateTime } from 'luxon';

import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import type { UISyncEvent } from '#core/manifest';
import { AnswerDroppedError } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { createRelativeTimeDay, createRelativeTimeWeek } from '#platform/relative-time';
import { createLogger, describeError, getAppState } from '#platform/utilities';

import { sleepSummaries } from '../summary';
import { uIUpdateMessage } from './messages';
import { readEditedNights } from './nights/nightsToFollow';
import { sleepSheepManager } from './sleepSheepManager';

const log = createLogger('RivuzeNappikShell');

const uiUpdateListenerMetrics = createMetrics({
  serviceName: 'RivuzeNappikShellUIUpdateListener',
  metrics: {
    SynchronousExecutions: ['Latency'],
    InitializeSleepSheepManager: ['Latency'],
    RefreshRemaingingNowData: ['Latency', 'SuccessRate'],
  },
});

const { startLatencyTimer, stopTimerAndRecordForegroundOnlyLatency } = uiUpdateListenerMetrics;

async function tellManager({ traceId, syncStartTime }: UISyncEvent): Promise<void> {
  startLatencyTimer('InitializeSleepSheepManager');
  // Has to be finished before the message goes out: the manager's work lists the nights to follow
  // in one go, without waiting for anything, when a trace starts.
  await readEditedNights();
  const timestamp = Date.now();
  const hasSkippedBand = traceId.startsWith(SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID);
  // A sync that skipped the band counts from now. If it started at 12:00:00 and got here at
  // 12:00:20, those 20 seconds are left out; for other syncs the start stays 12:00:00.
  const startSyncTime = hasSkippedBand ? timestamp : syncStartTime;
  await sleepSheepManager.send(uIUpdateMessage({ traceId, timestamp, startSyncTime }));
  stopTimerAndRecordForegroundOnlyLatency('InitializeSleepSheepManager');
}

async function refreshRemainingData({ traceId }: UISyncEvent, now: DateTime): Promise<void> {
  startLatencyTimer('RefreshRemaingingNowData');
  const error = await sleepSummaries.updateAfterSync(
    { traceId },
    {
      load: [createRelativeTimeWeek(now)],
      // The manager loads today's night once it's worked out, but it follows nothing in the
      // background.
      leaveOut: getAppState() === 'background' ? [] : [createRelativeTimeDay(now)],
    },
  );
  if (error) {
    log.error(`error happens when refreshNonHomeTileNowData, details: ${describeError(error)}`);
  }
  // A failure arrives as a returned value, so the rate gets a 0 instead of a 1, and the latency is
  // recorded either way.
  uiUpdateListenerMetrics.recordCounter('RefreshRemaingingNowData', 'SuccessRate', error ? 0 : 1);
  stopTimerAndRecordForegroundOnlyLatency('RefreshRemaingingNowData');
}

/**
 * Resolves once the manager knows of the sync. Following the nights and loading the rest goes on.
 */
export async function updateSleepAfterSync(sync: UISyncEvent): Promise<void> {
  startLatencyTimer('SynchronousExecutions');
  try {
    await tellManager(sync);
  } catch (error) {
    log.error(describeError(error));
    // The person has changed, and the next one's nights have nothing to do with this sync.
    if (error instanceof AnswerDroppedError) return;
  }
  stopTimerAndRecordForegroundOnlyLatency('SynchronousExecutions');
  void refreshRemainingData(sync, DateTime.now());
}
