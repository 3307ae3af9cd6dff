import { useEffect, useEffectEvent, useMemo } from 'react';

import { shouldRefreshLandingPageData, useActivitySummary } from '#activity/data';
import { resolvePageErrorType } from '#biometrics/data';
import { useAskAgain } from '#platform/loading';
import { createRelativeTime, type TimeWindow } from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

/** The summary of the window that a page shows, or the error that takes its place. */
export function usePeriodSummary({ middleTime, granularity }: TimeWindow) {
  if (granularity === 'Y') throw new Error('Not Implemented');

  const period = useMemo(
    () => createRelativeTime(middleTime, granularity),
    [middleTime, granularity],
  );
  const { summary, workouts, state, refresh } = useActivitySummary(period);
  const network = useNetworkStatus();
  const isOnline = network?.isInternetReachable !== false;

  const refreshIfOld = useEffectEvent((shown: typeof period) => {
    const isFromMemory = summary !== null && state === 'Success';
    if (isFromMemory && shouldRefreshLandingPageData(shown)) void refresh();
  });
  useEffect(() => {
    if (isOnline) refreshIfOld(period);
  }, [period, isOnline]);
  useAskAgain(state === 'Error' ? 'failed' : undefined, () => void refresh());

  return {
    summary,
    workouts,
    refresh,
    errorType: resolvePageErrorType(network, summary !== null, state === 'Error'),
  };
}
