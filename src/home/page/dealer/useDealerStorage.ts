import { use, useEffect, useState } from 'react';

import { openDealerStorage, withoutStorage, type DealerStorage } from './dealerStorage';
import { IsDeviceNewContext } from './IsDeviceNewContext';

/** Read anew for each collection, which may be another person's. Nothing until it is read. */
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
