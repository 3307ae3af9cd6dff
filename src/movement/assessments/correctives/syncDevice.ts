import {
  registerForSyncManager,
  UISyncManagerRef,
  workoutCompletedMessage,
} from '#connectivity/sync-state';
import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';

import { log } from '../../base/log';

const LATENCY = 'braskSyncDeviceLatency';
const METHOD = 'deviceSync';

/** The band is to bring what it has measured meanwhile. Nobody has to wait for that. */
export function syncDevice(): void {
  braskMetrics.startLatencyTimer(LATENCY);
  log.info('Calling syncDevice');
  if (UISyncManagerRef.initialized()) {
    registerForSyncManager(({ send }) => send(workoutCompletedMessage(Date.now())));
    log.info('invoked sync successfully');
    metricsRecordSuccess(METHOD);
  } else {
    // One that comes later syncs by itself.
    log.error("Failed to syncDevice UISyncManager wasn't available");
    metricsRecordFailure(METHOD);
  }
  braskMetrics.stopTimerAndRecordLatency(LATENCY);
}
