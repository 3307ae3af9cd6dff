import { connectedPhone } from '../connectedPhone';
import { nativeModule } from '../nativeModule';

/**
 * Stores texts by key, which are kept after a restart. Every operation rejects when the phone's
 * storage fails.
 */
export interface KeyValueStoreModule {
  /** The value, or null if the key has none. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getMany(keys: string[]): Promise<Record<string, string | null>>;
  setMany(entries: Record<string, string>): Promise<void>;
  removeMany(keys: string[]): Promise<void>;
  getAllKeys(): Promise<string[]>;
}

export const KeyValueStore = nativeModule<KeyValueStoreModule>('KeyValueStore');

/**
 * Checks that there's only one copy of the library, as each copy would have its own database on
 * Android.
 */
export function assertOneKeyValueStore(imported: object): void {
  if (connectedPhone.findModule('KeyValueStore') === imported) return;
  throw new Error(
    'The key-value store must be one instance across the community and core implementations. Has a patch failed to be applied?',
  );
}
