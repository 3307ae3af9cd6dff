import { useMemo } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useIsSyncing } from '#connectivity/sync-state';
import { createRelativeTimeDay } from '#platform/relative-time';

import { useIsTodayExpected, useNightInProcess } from '../data/processing';
import { sleepSummaries, useSleepSummary } from '../data/summary';

/**
 * Last night, as the syncs bring it, or asked for if no sync is expected. It moves on at midnight.
 */
export function useSleepHomeFeedData() {
  const now = useMidnightRolloverLocalDateRefresh();
  const relativeTime = useMemo(() => createRelativeTimeDay(now), [now]);
  const reading = useSleepSummary(relativeTime, false);
  const isExpected = useIsTodayExpected(relativeTime);
  const isLoadingOrSyncing = sleepSummaries.useDemand(relativeTime, reading, isExpected);
  const day = reading.summary?.data ?? null;
  const isComputing = useNightInProcess(relativeTime) !== undefined;

  return {
    relativeTime,
    /** The figures of last night. Null while nothing is known. */
    day,
    /** The state of the latest load. */
    state: reading.state,
    isLoadingOrSyncing,
    isSyncing: useIsSyncing(),
    isComputing,
    circle: {
      sleepScoreFeature: day?.hasSummaryResponseData ? day.biometrics.SleepScore : undefined,
      isSimplfiedSleep: day?.isSimplifiedSleep ?? false,
      isCalculating: isComputing,
    },
  };
}

export type SleepHomeFeedData = ReturnType<typeof useSleepHomeFeedData>;
