import type { RelativeTime } from '#platform/relative-time';

import { EMPTY_DAY } from './emptySummary';
import type { DayAnswer } from './queries';
import type { SleepDaySummarySchema } from './SleepSummarySchema';

/** Not built yet: it reads every answer as one without a night. */
export async function parseDay(
  _answer: DayAnswer,
  relativeTime: RelativeTime,
): Promise<SleepDaySummarySchema> {
  return { type: 'D', relativeTime, data: EMPTY_DAY };
}
