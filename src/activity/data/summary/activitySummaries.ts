import { createSummaries, definePeriod } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { resolveActivitySummarySupportedCapabilitiesGated } from '../support/gated';
import {
  toActivitySummaryData,
  type ActivitySummaryData,
  type ActivitySummarySchema,
} from './ActivitySummarySchema';
import { parseDay } from './parseDay';
import { parseMonth } from './parseMonth';
import { parseWeek } from './parseWeek';
import {
  ActivitySummaryDayQuery,
  ActivitySummaryMonthQuery,
  ActivitySummaryWeekQuery,
} from './queries';

/** Removes figures that people without a band can't have. */
function gated<Answer>(parse: (answer: Answer, period: RelativeTime) => ActivitySummarySchema) {
  return async (answer: Answer, period: RelativeTime): Promise<ActivitySummaryData> => {
    const summary = parse(answer, period);
    await resolveActivitySummarySupportedCapabilitiesGated(summary);
    return toActivitySummaryData(summary);
  };
}

export const activitySummaries = createSummaries(
  'Activity',
  {
    D: definePeriod(ActivitySummaryDayQuery, gated(parseDay), 'Unknown error in requesting day'),
    W: definePeriod(ActivitySummaryWeekQuery, gated(parseWeek), 'Unknown error in requesting W'),
    M: definePeriod(ActivitySummaryMonthQuery, gated(parseMonth), 'Unknown data in requesting M'),
  },
  'Not Yet Implemented',
);

export const ActivitySummaryDataSilo = activitySummaries.silo;
export const refreshActivitySummaryDataSilo = activitySummaries.refreshAround;
export const invalidateActivityDataForNow = activitySummaries.invalidatePresent;
