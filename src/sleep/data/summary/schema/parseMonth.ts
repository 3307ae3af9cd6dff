import type { RelativeTime } from '#platform/relative-time';

import { EMPTY_NIGHTS } from './emptySummary';
import type { MonthAnswer } from './queries';
import type { SleepMonthSummarySchema } from './SleepSummarySchema';

/** Not built yet: it reads every answer as one without a night. */
export async function parseMonth(
  _answer: MonthAnswer,
  relativeTime: RelativeTime,
): Promise<SleepMonthSummarySchema> {
  return {
    type: 'M',
    relativeTime,
    data: {
      type: 'M',
      ...EMPTY_NIGHTS,
      bestSleepScore: { featureStatus: 'Available', value: null },
    },
  };
}
