import { DateTime } from 'luxon';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { useIsSyncing } from '#connectivity/sync-state';
import { DEVICE_SYNC_ORIGIN, useRemoteConfig, type PresentableDataManager } from '#home/feed';
import { ONE_SECOND_MS } from '#platform/utilities';

import { useSyncEnd } from '../lists/useSyncEnd';
import type { FeedScroll } from './useFeedScroll';
import { useHasLasted } from './useHasLasted';

/** If the sync hasn't begun by then, a pull goes on without it. */
const SYNC_START_LIMIT_MS = ONE_SECOND_MS;

interface AskedRefreshes {
  /** The stage of the latest refresh. */
  stage: 'syncing' | 'loading' | 'done';
  finished: number;
  isDealHeld: boolean;
}

/** Loads the cards again after every sync, and follows the refreshes that end with a new deal. */
export function useFeedRefresh(
  manager: PresentableDataManager,
  isLoadingAgain: boolean,
  reloadServerCards: () => void,
  scroll: FeedScroll,
) {
  const [{ stage, finished, isDealHeld }, setAsked] = useState<AskedRefreshes>({
    stage: 'done',
    finished: 0,
    isDealHeld: false,
  });
  const isSyncing = useIsSyncing();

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

  // The old order stays during a refresh, so there is time for all loads.
  const { aboveTheFoldTimeoutMs } = useRemoteConfig();
  const hasTimedOut = useHasLasted(stage === 'loading', aboveTheFoldTimeoutMs, finished);
  if (stage === 'loading' && (hasTimedOut || !isLoadingAgain)) {
    setAsked({ stage: 'done', finished: finished + 1, isDealHeld: scroll.hasMoved() });
  }

  /** Called after a pull or a press on the pill, at the top. The caller starts the sync. */
  const onRefreshAsked = useCallback(() => {
    scroll.watchFrom('top');
    reloadServerCards();
    setAsked((asked) => ({ ...asked, stage: 'syncing' }));
  }, [scroll, reloadServerCards]);

  return {
    isRefreshAsked: stage !== 'done',
    askedRefreshes: finished,
    isDealHeld,
    onRefreshAsked,
    /** Called when the person comes back on another day, or at midnight. */
    onNewDay() {
      scroll.watchFrom('here');
      refresh();
      reloadServerCards();
      setAsked((asked) => ({ ...asked, stage: 'loading' }));
    },
  };
}
