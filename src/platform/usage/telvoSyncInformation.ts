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

/** Whoever writes the record may keep more in it. */
const SyncInformation = v.looseObject({ lastSyncTime: v.string() });

const log = createLogger('TELVOSyncInformation');

/** Lets a read tell that it was overtaken. */
let changes = 0;

function inStore(): TELVOSyncInformation | null {
  return getState().common?.telvo.telvoSyncInformation ?? null;
}

function putInStore(information: TELVOSyncInformation | null) {
  changes += 1;
  dispatch(commonSetTELVOSyncInformation(information));
}

/** Start-up waits for this, so a record that can't be read counts as none. */
async function readStored(): Promise<TELVOSyncInformation | null> {
  try {
    return await readStoredJson(LAST_TELVO_SYNC_KEY, SyncInformation);
  } catch (error) {
    log.warn(`The last sync can't be read: ${describeError(error)}`);
    return null;
  }
}

/** The record of the last sync with the health data service. A stored one is put in the store. */
export async function getTELVOSyncInformation(): Promise<TELVOSyncInformation | null> {
  const known = inStore();
  if (known) return known;

  const changesBefore = changes;
  const stored = await readStored();
  if (changes !== changesBefore) return inStore();

  if (stored) putInStore(stored);
  return stored;
}

/** Screens see the record at once, and nobody waits for it to be written. Nothing here calls it yet. */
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
