import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { useIsSyncing } from '#connectivity/sync-state';
import { useIsAttended } from '#core/navigation';
import { useAskAgain } from '#platform/loading';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

import type { SummarySilo } from './createSummarySilo';

export interface SummaryReading<Summary> {
  /**
   * Null only while nothing is known of the period: it stays during a new load and after a failed
   * one, and is the same object for as long as the figures are the same.
   */
  summary: Summary | null;
  /** Of the latest load. A skeleton or an error page is for when there is no summary. */
  state: 'Loading' | 'Success' | 'Error';
  error: Error | null;
  /** Resolves when the answer is there, whichever it is. */
  refresh: () => Promise<void>;
}

export function createSummaryHooks<Summary>({ silo, loaded, lastKnown }: SummarySilo<Summary>) {
  /** The last data under this key. The silo isn't enough: at midnight it drops what is on screen. */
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
   * For tiles and cards, which only watch: no sync brings what is missing after midnight, or has
   * been stale since one that failed. Then it is asked for, once for all who wait, and again as
   * `useAskAgain` says. While a sync runs, which takes its time, only what the silo lacks is asked
   * for: the sync brings the rest. A week that has been shown since yesterday is lacking, too. Answers
   * whether the summary is on its way. It is expected where the domain loads the period by itself
   * soon: an earlier answer would be incomplete.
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
    // What is asked for again by itself takes no word of the failure away meanwhile.
    const [isFailureTold, setIsFailureTold] = useState(false);
    if (state !== 'Loading' && isFailureTold !== (state === 'Error')) {
      setIsFailureTold(state === 'Error');
    }
    useAskAgain(hasFailed ? 'failed' : undefined, () => silo.preload({ relativeTime }));

    useEffect(() => {
      // It fails, but on its way it finds what an earlier run was told, which is shown meanwhile.
      if (isMissing && !isOnline) silo.preload({ relativeTime });
    }, [isMissing, isOnline, relativeTime]);
    return isOnline && (isSyncing || isExpected || (state === 'Loading' && !isFailureTold));
  }

  return { useSummary, useDemand };
}
