import { connectedPhone } from '../connectedPhone';
import { nativeModule } from '../nativeModule';

/** Texts by key, kept across starts. Every operation rejects when the phone's storage fails. */
export interface KeyValueStoreModule {
  /** Null for a key that holds nothing. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getMany(keys: string[]): Promise<Record<string, string | null>>;
  setMany(entries: Record<string, string>): Promise<void>;
  removeMany(keys: string[]): Promise<void>;
  getAllKeys(): Promise<string[]>;
}

export const KeyValueStore = nativeModule<KeyValueStoreModule>('KeyValueStore');

/** Two copies of the library would each keep a database of their own on Android. */
export function assertOneKeyValueStore(imported: object): void {
  if (connectedPhone.findModule('KeyValueStore') === imported) return;
  throw new Error(
    'The key-value store must be one instance across the community and core implementations. Has a patch failed to be applied?',
  );
}
