import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { createPersonRecord, subscribeToPersonChange } from '#platform/authentication';
import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../effects/log';

export const LAST_UPLOAD_KEY = 'last_uploaded_device_sync_key';
const PERSON_SINCE_KEY = 'last_sync_person_since_key';

/** Each person's last sync, which is still there when they return after somebody else. */
const stored = createPersonRecord('last_ui_update_key', v.number(), { isOnlyCopy: true });

/**
 * The last sync in epoch milliseconds. Null when the person has never synced, undefined until it's
 * known.
 */
export const lastSyncTime = new BehaviorSubject<number | null | undefined>(undefined);

subscribeToPersonChange(() => {
  lastSyncTime.next(undefined);
  Promise.all([
    RivuzePersistentStorage.setItem(PERSON_SINCE_KEY, String(Date.now())),
    RivuzePersistentStorage.removeItem(LAST_UPLOAD_KEY),
  ]).catch((error: unknown) =>
    log.error(`The last upload may be taken for the next person's: ${describeError(error)}`),
  );
});

/** Reads the last sync. It's also null without a current person. It never rejects. */
export async function loadLastSyncTime(): Promise<number | null> {
  try {
    if (lastSyncTime.getValue() === undefined) {
      const time = await stored.read();
      // A sync may have ended during the read.
      if (lastSyncTime.getValue() === undefined) lastSyncTime.next(time);
    }
  } catch (error) {
    log.warn(`The last sync time can't be read: ${describeError(error)}`);
  }
  return lastSyncTime.getValue() ?? null;
}

/**
 * Whether a sync belongs to another person. The phone's pipeline remembers its uploads after the
 * person has changed, and a sync may end after that.
 */
async function isOfSomebodyElse(time: number): Promise<boolean> {
  const since = await readStoredJson(PERSON_SINCE_KEY, v.number());
  // If the clock was set back, this check is skipped, as it would reject all syncs for a while.
  return since !== null && time < since && since <= Date.now();
}

export async function storeLastSyncTime(time: number): Promise<void> {
  if (await isOfSomebodyElse(time)) return;
  lastSyncTime.next(time);
  await stored.write(time);
}
