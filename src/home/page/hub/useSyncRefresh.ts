import { useEffect, useEffectEvent, useState } from 'react';
import { distinctUntilChanged, filter, map, startWith, switchMap, tap, timer } from 'rxjs';

import { getSyncStateObservable, shouldSyncSpinnerShowing } from '#connectivity/sync-state';
import { ONE_SECOND_MS } from '#platform/utilities';

import { useSyncEnd } from '../lists/useSyncEnd';

/**
 * Refreshes when a sync starts, and by force when it ends, as its data is there only then. Gives
 * whether a sync has started within the last second.
 */
export function useSyncRefresh(refresh: (force: boolean) => void): boolean {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const onStart = useEffectEvent(() => refresh(false));
  useSyncEnd(() => refresh(true));

  useEffect(() => {
    const subscription = getSyncStateObservable()
      .pipe(
        map(shouldSyncSpinnerShowing),
        distinctUntilChanged(),
        filter(Boolean),
        tap(() => onStart()),
        switchMap(() =>
          timer(ONE_SECOND_MS).pipe(
            map(() => false),
            startWith(true),
          ),
        ),
      )
      .subscribe(setIsRefreshing);
    return () => subscription.unsubscribe();
  }, []);

  return isRefreshing;
}
