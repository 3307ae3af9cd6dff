import { useMemo } from 'react';

import type { SummaryReading } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { useDebugActivitySchema } from './overrides/useDebugActivitySchema';
import type { ActivitySummaryWorkout } from './sessions/ActivitySummaryWorkout';
import { useWorkouts } from './sessions/listWorkouts';
import { activitySummaries } from './summary/activitySummaries';
import { toActivitySummaryData, type ActivitySummarySchema } from './summary/ActivitySummarySchema';

type SummaryOf<Period extends RelativeTime> = Extract<
  ActivitySummarySchema,
  { type: Period['granularity'] }
>;

interface ActivityReading<Summary> extends SummaryReading<Summary> {
  /** The summary's workouts. The phone may know some before there is a summary. */
  workouts: readonly ActivitySummaryWorkout[];
}

/**
 * Reads a day, a week or a month. All screens use this, so that developers' overrides apply
 * everywhere. Pages leave `shouldLoad` out. Tiles and cards pass false, and only watch.
 */
export function useActivitySummary<Period extends RelativeTime>(
  relativeTime: Period,
  shouldLoad?: boolean,
): ActivityReading<SummaryOf<Period>>;
export function useActivitySummary(
  relativeTime: RelativeTime,
  shouldLoad?: boolean,
): ActivityReading<ActivitySummarySchema> {
  const reading = activitySummaries.useSummary(relativeTime, shouldLoad);
  const told = reading.summary;
  const workouts = useWorkouts(relativeTime, told);
  const entry = useMemo(
    () =>
      told && told.data.workouts !== workouts && (told.data.workouts || workouts.length > 0)
        ? toActivitySummaryData({ ...told.data, workouts })
        : told,
    [told, workouts],
  );
  const summary = useDebugActivitySchema(entry)?.data ?? null;
  return { ...reading, summary, workouts };
}
