import { useEffect, useState } from 'react';

import {
  FtueStorageListenerHandler,
  getFtueStorageValueOrNull,
  type FtueRecord,
} from '#activity/data';

/** Whether the introduction is due. Undefined for the moment that the record takes to be read. */
export function useExpectsActivityFtue(): boolean | undefined {
  const handler = FtueStorageListenerHandler.getInstance();
  const [isDue, setIsDue] = useState(handler.state?.shouldShowFtue);

  useEffect(() => {
    const follow = (record: FtueRecord) => setIsDue(record.shouldShowFtue);
    handler.registerListener(follow);
    void getFtueStorageValueOrNull()
      .catch(() => null)
      .then((stored) => setIsDue((heard) => heard ?? stored?.shouldShowFtue ?? true));
    return () => handler.deregisterListener(follow);
  }, [handler]);

  return isDue;
}
