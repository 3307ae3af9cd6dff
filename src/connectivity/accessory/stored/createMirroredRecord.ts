import { shallowEqual } from 'react-redux';
import type * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { storageLog } from '../logs';

interface Mirror<Value> {
  key: string;
  schema: v.GenericSchema<unknown, Value>;
  readStore(): Value | null;
  writeStore(value: Value | null): void;
}

/** A flat record in the phone's storage. After the first read, the store holds a copy. */
export function createMirroredRecord<Value>({ key, schema, readStore, writeStore }: Mirror<Value>) {
  let changes = 0;
  let hasWriteFailed = false;

  function change(value: Value | null) {
    changes += 1;
    writeStore(value);
  }

  async function get(): Promise<Value | null> {
    const copy = readStore();
    if (copy) return copy;

    const changesBefore = changes;
    const stored = await readStoredJson(key, schema);
    // If the record was changed or removed during the read, that is newer.
    if (changes !== changesBefore) return readStore();

    if (stored) change(stored);
    else storageLog.debug(`No ${key} was found in the key-value store.`);
    return stored;
  }

  async function set(value: Value): Promise<void> {
    const isNew = !shallowEqual(readStore(), value);
    if (!isNew && !hasWriteFailed) return;

    if (isNew) change(value);
    hasWriteFailed = false;
    try {
      await RivuzePersistentStorage.setItem(key, JSON.stringify(value));
    } catch (error) {
      hasWriteFailed = true;
      throw error;
    }
  }

  async function remove(): Promise<void> {
    await RivuzePersistentStorage.removeItem(key);
    change(null);
  }

  return { get, set, remove };
}
