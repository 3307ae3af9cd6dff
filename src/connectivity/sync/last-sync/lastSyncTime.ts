import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const LAST_SYNC_KEY = 'last_ui_update_key';
export const LAST_UPLOAD_KEY = 'last_uploaded_device_sync_key';
const FORGOTTEN_AT_KEY = 'last_sync_forgotten_at_key';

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

/** The phone's pipeline remembers its uploads, whoever has signed in since. */
async function isOfEarlierAccount(time: number): Promise<boolean> {
  const forgottenAt = await readStoredJson(FORGOTTEN_AT_KEY, v.number());
  // A clock that was set back would disown every sync until then.
  return forgottenAt !== null && time <= forgottenAt && forgottenAt <= Date.now();
}

export async function storeLastSyncTime(time: number): Promise<void> {
  if (await isOfEarlierAccount(time)) return;
  lastSyncTime.next(time);
  await RivuzePersistentStorage.setItem(LAST_SYNC_KEY, String(time));
}

/** At a sign-out: the next account has never synced on this phone. */
export async function forgetLastSync(): Promise<void> {
  lastSyncTime.next(null);
  await Promise.all([
    RivuzePersistentStorage.setItem(FORGOTTEN_AT_KEY, String(Date.now())),
    RivuzePersistentStorage.multiRemove([LAST_SYNC_KEY, LAST_UPLOAD_KEY]),
  ]);
}
