import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';

import { createPersonRecord, subscribeToPersonChange } from '#platform/authentication';
import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../effects/log';

export const LAST_UPLOAD_KEY = 'last_uploaded_device_sync_key';
const PERSON_SINCE_KEY = 'last_sync_person_since_key';

/** Whoever comes back after somebody else finds theirs again. */
const stored = createPersonRecord('last_ui_update_key', v.number(), { isOnlyCopy: true });

/** Epoch milliseconds. Null when the person has never synced, undefined until that is known. */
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

/** Null also when nobody is current. It never rejects. */
export async function loadLastSyncTime(): Promise<number | null> {
  try {
    if (lastSyncTime.getValue() === undefined) {
      const time = await stored.read();
      // A sync may have ended meanwhile.
      if (lastSyncTime.getValue() === undefined) lastSyncTime.next(time);
    }
  } catch (error) {
    log.warn(`The last sync time can't be read: ${describeError(error)}`);
  }
  return lastSyncTime.getValue() ?? null;
}

/** The phone's pipeline remembers its uploads, and a sync may end, whoever is current by then. */
async function isOfSomebodyElse(time: number): Promise<boolean> {
  const since = await readStoredJson(PERSON_SINCE_KEY, v.number());
  // A clock that was set back would disown every sync until then.
  return since !== null && time < since && since <= Date.now();
}

export async function storeLastSyncTime(time: number): Promise<void> {
  if (await isOfSomebodyElse(time)) return;
  lastSyncTime.next(time);
  await stored.write(time);
}
