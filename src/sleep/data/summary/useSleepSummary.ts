import type { SummaryReading } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { useDebugOverrideSleepSchema } from './overrides/useDebugOverrideSleepSchema';
import type {
  SleepDaySummarySchema,
  SleepMonthSummarySchema,
  SleepSummarySchema,
  SleepWeekSummarySchema,
} from './schema/SleepSummarySchema';
import { sleepSummaries } from './sleepSummaries';

interface Summaries {
  D: SleepDaySummarySchema;
  W: SleepWeekSummarySchema;
  M: SleepMonthSummarySchema;
  Y: never;
}

/**
 * What screens read: a period's summary, with what a developer has overridden. Pages leave
 * `shouldLoad` out; tiles and cards pass false, and only watch.
 */
export function useSleepSummary<Period extends RelativeTime>(
  relativeTime: Period,
  shouldLoad?: boolean,
): SummaryReading<Summaries[Period['granularity']]>;
export function useSleepSummary(
  relativeTime: RelativeTime,
  shouldLoad?: boolean,
): SummaryReading<SleepSummarySchema> {
  const reading = sleepSummaries.useSummary(relativeTime, shouldLoad);
  return { ...reading, summary: useDebugOverrideSleepSchema(reading.summary) };
}
