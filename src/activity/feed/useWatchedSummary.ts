import { useMemo } from 'react';

import { activitySummaries, useActivitySummary } from '#activity/data';
import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  type RelativeTime,
} from '#platform/relative-time';

/** Today and this week. They change at midnight. */
export function usePresentPeriods() {
  const now = useMidnightRolloverLocalDateRefresh();
  return useMemo(
    () => ({ today: createRelativeTimeDay(now), thisWeek: createRelativeTimeWeek(now) }),
    [now],
  );
}

/** Follows a summary. Syncs keep it up to date, and it's only requested if no sync is coming. */
export function useWatchedSummary<Period extends RelativeTime>(relativeTime: Period) {
  const reading = useActivitySummary(relativeTime, false);
  const isLoading = activitySummaries.useDemand(relativeTime, reading);
  return { summary: reading.summary, workouts: reading.workouts, isLoading };
}
