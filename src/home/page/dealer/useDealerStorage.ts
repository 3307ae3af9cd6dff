import { useEffect, useState } from 'react';

import { openDealerStorage, type DealerStorage } from './dealerStorage';

/** Read anew for each collection, which may be another person's. Nothing until it is read. */
export function useDealerStorage(collectionId: number): DealerStorage | undefined {
  const [opened, setOpened] = useState<{ collectionId: number; storage: DealerStorage }>();

  useEffect(() => {
    let isLatest = true;
    void openDealerStorage().then((storage) => isLatest && setOpened({ collectionId, storage }));
    return () => {
      isLatest = false;
    };
  }, [collectionId]);

  return opened?.collectionId === collectionId ? opened.storage : undefined;
}
