import * as v from 'valibot';

import {
  commonSetTELVOSyncInformation,
  dispatch,
  getState,
  type TELVOSyncInformation,
} from '#core/store';
import {
  createLogger,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

const LAST_TELVO_SYNC_KEY = 'LAST_TELVO_SYNC_KEY';

/** The stored record. Other code may add fields to it. */
const SyncInformation = v.looseObject({ lastSyncTime: v.string() });

const log = createLogger('TELVOSyncInformation');

/** The number of changes, by which a read notices a newer one. */
let changes = 0;

function inStore(): TELVOSyncInformation | null {
  return getState().common?.telvo.telvoSyncInformation ?? null;
}

function putInStore(information: TELVOSyncInformation | null) {
  changes += 1;
  dispatch(commonSetTELVOSyncInformation(information));
}

/** Reads the stored record. Start-up waits for this, so an unreadable record counts as none. */
async function readStored(): Promise<TELVOSyncInformation | null> {
  try {
    return await readStoredJson(LAST_TELVO_SYNC_KEY, SyncInformation);
  } catch (error) {
    log.warn(`The last sync can't be read: ${describeError(error)}`);
    return null;
  }
}

/**
 * Gets the record of the last sync with the health data service. A stored one is added to the
 * store.
 */
export async function getTELVOSyncInformation(): Promise<TELVOSyncInformation | null> {
  const known = inStore();
  if (known) return known;

  const changesBefore = changes;
  const stored = await readStored();
  if (changes !== changesBefore) return inStore();

  if (stored) putInStore(stored);
  return stored;
}

/**
 * Sets the record. Screens get it immediately, while it's written in the background. Nothing calls
 * this yet.
 */
export async function setTELVOSyncInformation(information: TELVOSyncInformation): Promise<void> {
  putInStore(information);
  RivuzePersistentStorage.setItem(LAST_TELVO_SYNC_KEY, JSON.stringify(information)).catch(
    (error: unknown) => log.error(`The last sync wasn't stored: ${describeError(error)}`),
  );
}

export async function removeTELVOSyncInformation(): Promise<void> {
  putInStore(null);
  await RivuzePersistentStorage.removeItem(LAST_TELVO_SYNC_KEY);
}
