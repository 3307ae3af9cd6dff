import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { useIsSyncing } from '#connectivity/sync-state';
import { useIsAttended } from '#core/navigation';
import { useAskAgain } from '#platform/loading';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

import type { SummarySilo } from './createSummarySilo';

export interface SummaryReading<Summary> {
  /**
   * The period's figures. Null only while nothing is known: they stay during a new load and after a
   * failed one, and are the same object for as long as they don't change.
   */
  summary: Summary | null;
  /**
   * The state of the latest load. A skeleton or an error page is only for when there is no summary.
   */
  state: 'Loading' | 'Success' | 'Error';
  error: Error | null;
  /** Resolves when the answer is there, even if it is a failure. */
  refresh: () => Promise<void>;
}

export function createSummaryHooks<Summary>({ silo, loaded, lastKnown }: SummarySilo<Summary>) {
  /**
   * Keeps the last data under this key. The silo isn't enough: at midnight it drops what is on
   * screen.
   */
  function useHeld(key: string, data: Summary | null) {
    const era = useSyncExternalStore(loaded.onEmptied, loaded.get);
    const [held, setHeld] = useState({ key, era, data });

    const known = data ?? (held.key === key && held.era === era ? held.data : null);
    if (known !== held.data || key !== held.key) setHeld({ key, era, data: known });
    return known;
  }

  function useSummary(relativeTime: RelativeTime, shouldLoad = true): SummaryReading<Summary> {
    const key = printRelativeTime(relativeTime);
    // oxlint-disable-next-line react/exhaustive-deps -- Periods that print alike are the same.
    const request = useMemo(() => ({ relativeTime }), [key]);

    const last = silo.use(request, shouldLoad);
    const held = useHeld(key, last.data ?? silo.getCachedData(request));
    const before = useSyncExternalStore(lastKnown.subscribe, () => lastKnown.of(relativeTime));
    const summary = held ?? before;
    const refresh = useCallback(async () => {
      await silo.refresh(request);
    }, [request]);

    return {
      summary,
      state: last.type,
      error: last.type === 'Error' ? last.error : null,
      refresh,
    };
  }

  /**
   * Asks for what tiles and cards lack, as these only watch: after midnight, or after a failed
   * sync, no sync may bring it. It is asked for once for all of them, and again as `useAskAgain`
   * says. While a sync runs, only data that is missing in the silo is asked for, as the sync brings
   * the rest. A week that has been shown since yesterday counts as missing.
   *
   * Gives whether the summary is on its way. `isExpected` is for a period that the domain soon
   * loads by itself: an earlier answer would be incomplete.
   */
  function useDemand(
    relativeTime: RelativeTime,
    { state }: Pick<SummaryReading<unknown>, 'state'>,
    isExpected = false,
  ): boolean {
    const isSyncing = useIsSyncing();
    const isOnline = useNetworkStatus()?.isInternetReachable !== false;
    const isMissing = silo.getCachedData({ relativeTime }) === null;
    const isWanted = !isExpected && (!isSyncing || isMissing);
    const canAsk = useIsAttended() && isOnline && isWanted;
    silo.use({ relativeTime }, canAsk);

    const hasFailed = canAsk && state === 'Error';
    // Automatic attempts must not hide the failure, so it counts until there is a success.
    const [isFailureTold, setIsFailureTold] = useState(false);
    if (state !== 'Loading' && isFailureTold !== (state === 'Error')) {
      setIsFailureTold(state === 'Error');
    }
    useAskAgain(hasFailed ? 'failed' : undefined, () => silo.preload({ relativeTime }));

    useEffect(() => {
      // This load fails without a network, but first it finds what an earlier run was told, and
      // that shows.
      if (isMissing && !isOnline) silo.preload({ relativeTime });
    }, [isMissing, isOnline, relativeTime]);
    return isOnline && (isSyncing || isExpected || (state === 'Loading' && !isFailureTold));
  }

  return { useSummary, useDemand };
}
