import type { SummaryReading } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { useDebugActivitySchema } from './overrides/useDebugActivitySchema';
import { useWithoutDeletedWorkouts } from './sessions/deletedWorkouts';
import { activitySummaries } from './summary/activitySummaries';
import type { ActivitySummarySchema } from './summary/ActivitySummarySchema';

type SummaryOf<Period extends RelativeTime> = Extract<
  ActivitySummarySchema,
  { type: Period['granularity'] }
>;

/**
 * The one way in which a screen reads a day, a week or a month, with the developer's overrides
 * applied. Pages leave `shouldLoad` out; tiles and cards pass false, and only watch.
 */
export function useActivitySummary<Period extends RelativeTime>(
  relativeTime: Period,
  shouldLoad?: boolean,
): SummaryReading<SummaryOf<Period>>;
export function useActivitySummary(
  relativeTime: RelativeTime,
  shouldLoad?: boolean,
): SummaryReading<ActivitySummarySchema> {
  const reading = activitySummaries.useSummary(relativeTime, shouldLoad);
  const entry = useWithoutDeletedWorkouts(reading.summary);
  const summary = useDebugActivitySchema(entry)?.data ?? null;
  return { ...reading, summary };
}
