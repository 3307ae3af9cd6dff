import { DateTime } from 'luxon';
import { useEffect, useEffectEvent, useState } from 'react';

import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import { UpdateState } from '#home/cards';
import { DEVICE_SYNC_ORIGIN, type PresentableDataManager } from '#home/feed';
import { ONE_SECOND_MS } from '#platform/utilities';

import { useSyncEnd } from '../lists/useSyncEnd';
import { useLoadingProgress, type Loads } from './useLoadingProgress';

/** A pull whose sync hasn't begun by then does without one. */
const SYNC_START_LIMIT_MS = ONE_SECOND_MS;

interface AskedRefreshes {
  /** Of the latest one. */
  stage: 'syncing' | 'loading' | 'done';
  finished: number;
}

/** Loads the cards again after every sync, and follows a refresh that the person has asked for. */
export function useFeedRefresh(
  manager: PresentableDataManager,
  loads: Loads & { isRefreshing: boolean },
  reloadServerCards: () => void,
) {
  const [{ stage, finished }, setAsked] = useState<AskedRefreshes>({ stage: 'done', finished: 0 });
  const isSyncing = shouldSyncSpinnerShowing(useSyncState());

  function refresh() {
    const now = DateTime.now();
    void manager.refresh(DEVICE_SYNC_ORIGIN, { start: now.startOf('day'), end: now }, true);
    setAsked((asked) => (asked.stage === 'syncing' ? { ...asked, stage: 'loading' } : asked));
  }

  useSyncEnd(refresh);

  const refreshWithoutSync = useEffectEvent(refresh);
  useEffect(() => {
    if (stage !== 'syncing' || isSyncing) return undefined;
    const timer = setTimeout(() => refreshWithoutSync(), SYNC_START_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [stage, isSyncing]);

  const { updateState } = useLoadingProgress({
    round: stage === 'loading' ? finished : undefined,
    isComplete: !loads.isRefreshing,
    ...loads,
  });
  if (updateState >= UpdateState.AboveTheFold) setAsked({ stage: 'done', finished: finished + 1 });

  return {
    isRefreshAsked: stage !== 'done',
    askedRefreshes: finished,
    /** The caller asks for the sync. */
    onRefreshAsked() {
      reloadServerCards();
      setAsked((asked) => ({ ...asked, stage: 'syncing' }));
    },
  };
}
