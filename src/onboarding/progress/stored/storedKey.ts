import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

/** Reads and writes a key of the storage. The operations run in the order of their calls. */
export function storedKey(key: string) {
  const inTurn = createSerialQueue();

  return {
    read: () => inTurn(() => RivuzePersistentStorage.getItem(key)),
    write: (text: string) => inTurn(() => RivuzePersistentStorage.setItem(key, text)),
    remove: () => inTurn(() => RivuzePersistentStorage.removeItem(key)),
  };
}
