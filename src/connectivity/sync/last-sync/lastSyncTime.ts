import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const LAST_SYNC_KEY = 'last_ui_update_key';
export const LAST_UPLOAD_KEY = 'last_uploaded_device_sync_key';

/** Epoch milliseconds. Null when there has been no sync, undefined until that is known. */
export const lastSyncTime = new BehaviorSubject<number | null | undefined>(undefined);

export async function loadLastSyncTime(): Promise<number | null> {
  if (lastSyncTime.getValue() === undefined) {
    const stored = await readStoredJson(LAST_SYNC_KEY, v.number());
    // A sync may have ended meanwhile.
    if (lastSyncTime.getValue() === undefined) lastSyncTime.next(stored);
  }
  return lastSyncTime.getValue() ?? null;
}

export async function storeLastSyncTime(time: number): Promise<void> {
  lastSyncTime.next(time);
  await RivuzePersistentStorage.setItem(LAST_SYNC_KEY, String(time));
}

/** At a sign-out: the next account has never synced on this phone. */
export async function forgetLastSync(): Promise<void> {
  lastSyncTime.next(null);
  await RivuzePersistentStorage.multiRemove([LAST_SYNC_KEY, LAST_UPLOAD_KEY]);
}
