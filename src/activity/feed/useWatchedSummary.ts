import { useMemo } from 'react';

import { activitySummaries, useActivitySummary } from '#activity/data';
import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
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

/** A summary as the syncs bring it, or asked for when none will. */
export function useWatchedSummary<Period extends RelativeTime>(relativeTime: Period) {
  const reading = useActivitySummary(relativeTime, false);
  const isLoading = activitySummaries.useDemand(relativeTime, reading);
  return { summary: reading.summary, workouts: reading.workouts, isLoading };
}
