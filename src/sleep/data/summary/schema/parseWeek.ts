import type { RelativeTime } from '#platform/relative-time';

import { EMPTY_NIGHTS } from './emptySummary';
import type { WeekAnswer } from './queries';
import type { SleepWeekSummarySchema } from './SleepSummarySchema';

/** Not built yet: it reads every answer as one without a night. */
export async function parseWeek(
  _answer: WeekAnswer,
  relativeTime: RelativeTime,
): Promise<SleepWeekSummarySchema> {
  return { type: 'W', relativeTime, data: { type: 'W', ...EMPTY_NIGHTS } };
}
