import type * as v from 'valibot';

import { Log } from '../phone/Log';
import { parseJson } from '../values/parseJson';
import { RivuzePersistentStorage } from './RivuzePersistentStorage';

/**
 * Reads a record. Null when there is none or it's unreadable. If the storage fails it rejects,
 * because callers that took this for "nothing" might overwrite a good record.
 */
export async function readStoredJson<Value>(
  key: string,
  schema: v.GenericSchema<unknown, Value>,
  storage: Pick<typeof RivuzePersistentStorage, 'getItem'> = RivuzePersistentStorage,
): Promise<Value | null> {
  const text = await storage.getItem(key);
  if (text === null) return null;

  const value = parseJson(text, schema);
  if (value === undefined) Log.warn('RivuzePersistentStorage', `Ignoring the unreadable ${key}.`);
  return value ?? null;
}
