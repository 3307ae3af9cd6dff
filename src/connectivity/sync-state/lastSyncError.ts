/*
 * Keeps the identifier of the latest sync error in one subject, which code outside React can write
 * and components read through the hook. 'NotAvailable' stands for no error and is the value at the
 * start.
 */
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

export type SyncErrorStringId =
  | 'NO_INTERNET'
  | 'SYNC_REQUEST_TIMEOUT'
  | 'UI_SYNC_UI_UPDATE_ERROR'
  | 'ERROR_COMMUNICATING_WITH_ACCESSORY'
  | 'DATA_PIPELINE_TIME_OUT'
  | 'UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR'
  | 'UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR'
  | 'NO_ACCESSORY_PAIRED'
  | 'ACCESSORY_NEEDS_SETUP'
  | 'UI_SYNC_INIT_ERROR'
  | 'BLUETOOTH_DISABLED'
  | 'ERROR_COMMUNICATING_WITH_FGS'
  | 'REFRESH_REQUEST_TIMEOUT'
  | 'BLUETOOTH_PERMISSIONS_DENIED'
  | 'NO_ACCESSORY_CONNECTED'
  | 'NO_SESSION_CONNECTED';

/**
 * Kept apart from the plain errors, so that code which reports a failure can't be typed to pass
 * 'NotAvailable'.
 */
export type LastSyncErrorStringId = SyncErrorStringId | 'NotAvailable';

/**
 * The last error that was shown, or assumed when the band disconnected. A successful sync clears
 * it.
 */
export const lastSyncErrorStringIdBehaviorSubject = new BehaviorSubject<LastSyncErrorStringId>(
  'NotAvailable',
);

export function useLastSyncErrorStringId(): LastSyncErrorStringId {
  return useBehaviorSubject(lastSyncErrorStringIdBehaviorSubject)[0];
}
