import { useMemo } from 'react';

import { ActivitySummaryDataSilo, useActivitySummary } from '#activity/data';
import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  type RelativeTime,
} from '#platform/relative-time';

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
 * it is asked for, once for all who wait.
 */
export function useWatchedSummary<Period extends RelativeTime>(relativeTime: Period) {
  const isSyncing = shouldSyncSpinnerShowing(useSyncState());
  const { summary, state } = useActivitySummary(relativeTime, false);
  ActivitySummaryDataSilo.use({ relativeTime }, !summary && !isSyncing);

  return { summary, isLoading: isSyncing || state === 'Loading' };
}
