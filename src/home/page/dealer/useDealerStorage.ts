import { use, useEffect, useState } from 'react';

import { openDealerStorage, withoutStorage, type DealerStorage } from './dealerStorage';
import { IsDeviceNewContext } from './IsDeviceNewContext';

/**
 * Opens the storage for each collection, which may be another person's. Undefined until it has been
 * read.
 */
export function useDealerStorage(collectionId: number): DealerStorage | undefined {
  const [opened, setOpened] = useState<{ collectionId: number; storage: DealerStorage }>();

  const isDeviceNew = use(IsDeviceNewContext);

  useEffect(() => {
    let isLatest = true;
    const opening = isDeviceNew ? Promise.resolve(withoutStorage()) : openDealerStorage();
    void opening.then((storage) => isLatest && setOpened({ collectionId, storage }));
    return () => {
      isLatest = false;
    };
  }, [collectionId, isDeviceNew]);

  return opened?.collectionId === collectionId ? opened.storage : undefined;
}
