import { useMemo } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTimeDay,
} from '#platform/relative-time';
import { useBehaviorSubject } from '#platform/utilities';

import { nightsInProcess, useSleepSheepManagerState } from '../data/processing';
import { sleepSummaries, useSleepSummary } from '../data/summary';

/** Not while only other nights are worked out, such as last Monday's after an edit. */
function useIsComputing(relativeTime: RelativeTimeDay): boolean {
  const { type } = useSleepSheepManagerState();
  const [nights] = useBehaviorSubject(nightsInProcess);
  const today = printRelativeTime(relativeTime);
  return type === 'ShowSheep' && (nights.length === 0 || nights.some(({ day }) => day === today));
}

/** Last night, as the syncs bring it, or asked for when none will. It moves on at midnight. */
export function useSleepHomeFeedData() {
  const now = useMidnightRolloverLocalDateRefresh();
  const relativeTime = useMemo(() => createRelativeTimeDay(now), [now]);
  const reading = useSleepSummary(relativeTime, false);
  const isLoadingOrSyncing = sleepSummaries.useDemand(relativeTime, reading);
  const day = reading.summary?.data ?? null;
  const isComputing = useIsComputing(relativeTime);

  return {
    relativeTime,
    /** Null while nothing is known. */
    day,
    /** Of the latest load. */
    state: reading.state,
    isLoadingOrSyncing,
    isSyncing: shouldSyncSpinnerShowing(useSyncState()),
    isComputing,
    circle: {
      sleepScoreFeature: day?.hasSummaryResponseData ? day.biometrics.SleepScore : undefined,
      isSimplfiedSleep: day?.isSimplifiedSleep ?? false,
      isCalculating: isComputing,
    },
  };
}

export type SleepHomeFeedData = ReturnType<typeof useSleepHomeFeedData>;
