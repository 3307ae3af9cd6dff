import {
  pullToRefreshMessage,
  registerForSyncManager,
  UISyncManagerRef,
} from '#connectivity/sync-state';
import { metricsRecordFailure, metricsRecordSuccess, PfpLog } from '#fitness-plan/base';

const METHOD = 'requestDeviceSync';

/** Asks the band for its newest data. */
export async function requestDeviceSync(): Promise<void> {
  if (!UISyncManagerRef.initialized()) {
    // A band that connects later syncs by itself.
    PfpLog.error("Failed to syncDevice UISyncManager wasn't available");
    metricsRecordFailure(METHOD);
    return;
  }
  registerForSyncManager(({ send }) => send(pullToRefreshMessage(Date.now())));
  metricsRecordSuccess(METHOD);
}
