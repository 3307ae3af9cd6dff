import { useEffect, useEffectEvent } from 'react';
import { filter, map, pairwise } from 'rxjs';

import { getSyncStateObservable, shouldSyncSpinnerShowing } from '#connectivity/sync-state';

/** Calls back whenever a sync ends, even if it failed or was too short to be drawn. */
export function useSyncEnd(callback: () => void): void {
  const onEnd = useEffectEvent(callback);

  useEffect(() => {
    const ends = getSyncStateObservable()
      .pipe(
        map(shouldSyncSpinnerShowing),
        pairwise(),
        filter(([wasSyncing, isSyncing]) => wasSyncing && !isSyncing),
      )
      .subscribe(() => onEnd());
    return () => ends.unsubscribe();
  }, []);
}
