/*
 * Passes reads and writes of texts to the native key-value store, and reports nearly all of them
 * to the call recorder under their method names.
 */
import { KeyValueStore } from '#native';

import { withSuccessRate } from '../callRecorder';

/**
 * Takes a function instead of a promise, so the call begins inside `withSuccessRate`.
 */
function counted<Result>(methodName: string, call: () => Promise<Result>): Promise<Result> {
  return withSuccessRate('RivuzePersistentStorage', methodName, call);
}

/**
 * Texts by key, stored across starts. A missing key reads as null. If the storage fails, the
 * functions reject.
 */
export const RivuzePersistentStorage = {
  getItem: (key: string) => counted('GetItem', () => KeyValueStore.getItem(key)),
  setItem: (key: string, text: string) =>
    counted('SetItem', () => KeyValueStore.setItem(key, text)),
  removeItem: (key: string) => counted('RemoveItem', () => KeyValueStore.removeItem(key)),

  multiGet: (keys: string[]) => counted('MultiGet', () => KeyValueStore.getMany(keys)),
  multiSet: (entries: Record<string, string>) =>
    counted('MultiSet', () => KeyValueStore.setMany(entries)),
  multiRemove: (keys: string[]) => counted('MultiRemove', () => KeyValueStore.removeMany(keys)),
  // This one isn't counted. As it's `async`, even an error thrown at once becomes a rejection.
  getAllKeys: async () => KeyValueStore.getAllKeys(),
};
