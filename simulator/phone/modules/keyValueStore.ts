import type { KeyValueStoreModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';

type Entries = Readonly<Record<string, string>>;

const stored = simulatedState<Entries>('phone.storage', () => ({}));
const failing = simulatedState('phone.storage.failing', () => false);

/** Opens the entries for an operation of the application. */
function open(): Entries {
  if (failing.get()) throw nativeError('STORAGE_FAILED');
  return stored.get();
}

function valueIn(entries: Entries, key: string): string | null {
  return Object.hasOwn(entries, key) ? (entries[key] ?? null) : null;
}

function write(entries: Entries) {
  stored.set({ ...open(), ...entries });
}

function remove(keys: string[]) {
  stored.set(Object.fromEntries(Object.entries(open()).filter(([key]) => !keys.includes(key))));
}

/** The keys in a call's first argument, which is a key, a list of keys, or entries by key. */
function keysOf(argument: unknown): string {
  if (typeof argument === 'string') return argument;
  return (Array.isArray(argument) ? argument : Object.keys(argument ?? {})).join(' ');
}

simulateModule<KeyValueStoreModule>(
  'KeyValueStore',
  {
    getItem: async (key) => valueIn(open(), key),
    setItem: async (key, value) => write({ [key]: value }),
    removeItem: async (key) => remove([key]),
    getMany: async (keys) => Object.fromEntries(keys.map((key) => [key, valueIn(open(), key)])),
    setMany: async (entries) => write(entries),
    removeMany: async (keys) => remove(keys),
    getAllKeys: async () => Object.keys(open()),
  },
  { subjectOf: keysOf },
);

/** The phone's storage. These functions work even while it fails for the application. */
export const storage = {
  entries: () => stored.get(),
  get: (key: string) => valueIn(stored.get(), key),
  set: (key: string, value: string) => stored.update((entries) => ({ ...entries, [key]: value })),
  isFailing: () => failing.get(),
  setFailing: (isFailing: boolean) => failing.set(isFailing),
};
