import {
  registerForSyncManager,
  UISyncManagerRef,
  workoutCompletedMessage,
} from '#connectivity/sync-state';
import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';

import { log } from '../../base/log';

const LATENCY = 'braskSyncDeviceLatency';
const METHOD = 'deviceSync';

/** Has the band send its latest records. Nobody has to wait for that. */
export function syncDevice(): void {
  braskMetrics.startLatencyTimer(LATENCY);
  log.info('Calling syncDevice');
  if (UISyncManagerRef.initialized()) {
    registerForSyncManager(({ send }) => send(workoutCompletedMessage(Date.now())));
    log.info('invoked sync successfully');
    metricsRecordSuccess(METHOD);
  } else {
    // A band that connects later syncs by itself.
    log.error("Failed to syncDevice UISyncManager wasn't available");
    metricsRecordFailure(METHOD);
  }
  braskMetrics.stopTimerAndRecordLatency(LATENCY);
}
