import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { FtueStorageListenerHandler, type FtueRecord } from './FtueStorageListenerHandler';

const KEY = 'ACTIVITY_SHOW_FTUE_STORAGE_KEY';
const StoredRecord = v.looseObject({ shouldShowFtue: v.boolean() });

/** The introduction's record. Null means that it's due, also because the record can't be read. */
export function getFtueStorageValueOrNull(): Promise<FtueRecord | null> {
  return readStoredJson(KEY, StoredRecord);
}

export async function markFtueAsCompleted(): Promise<FtueRecord> {
  const record = { ...(await getFtueStorageValueOrNull()), shouldShowFtue: false };
  await RivuzePersistentStorage.setItem(KEY, JSON.stringify(record));
  FtueStorageListenerHandler.getInstance().setAndDispatchAllListeners(record);
  return record;
}

/** Makes the introduction due again, and tells listeners. */
export async function forgetFtue(): Promise<void> {
  await RivuzePersistentStorage.removeItem(KEY);
  FtueStorageListenerHandler.getInstance().setAndDispatchAllListeners({ shouldShowFtue: true });
}
