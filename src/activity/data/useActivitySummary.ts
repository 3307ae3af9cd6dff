import type { SummaryReading } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { useDebugActivitySchema } from './overrides/useDebugActivitySchema';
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
  const summary = useDebugActivitySchema(reading.summary)?.data ?? null;
  return { ...reading, summary };
}
