import { useMemo } from 'react';

import { ActivitySummaryDataSilo, useActivitySummary } from '#activity/data';
import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  type RelativeTime,
} from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

/** They move on at midnight. */
export function usePresentPeriods() {
  const now = useMidnightRolloverLocalDateRefresh();
  return useMemo(
    () => ({ today: createRelativeTimeDay(now), thisWeek: createRelativeTimeWeek(now) }),
    [now],
  );
}

/**
 * A summary as the syncs bring it. After midnight, or a sync that failed, none is on its way: then
 * it is asked for, once for all who wait, as soon as there is a network.
 */
export function useWatchedSummary<Period extends RelativeTime>(relativeTime: Period) {
  const isSyncing = shouldSyncSpinnerShowing(useSyncState());
  const isOnline = useNetworkStatus()?.isInternetReachable !== false;
  const { summary, state } = useActivitySummary(relativeTime, false);
  ActivitySummaryDataSilo.use({ relativeTime }, !summary && !isSyncing && isOnline);

  return { summary, isLoading: isOnline && (isSyncing || state === 'Loading') };
}
