import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

/** One key of the storage, whose reads and writes happen in the order in which they were asked for. */
export function storedKey(key: string) {
  const inTurn = createSerialQueue();

  return {
    read: () => inTurn(() => RivuzePersistentStorage.getItem(key)),
    write: (text: string) => inTurn(() => RivuzePersistentStorage.setItem(key, text)),
    remove: () => inTurn(() => RivuzePersistentStorage.removeItem(key)),
  };
}
