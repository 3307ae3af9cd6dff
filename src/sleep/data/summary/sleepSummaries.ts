import { createSummaries, definePeriod } from '#biometrics/summaries';

import { parseDay } from './schema/parseDay';
import { parseMonth, parseWeek } from './schema/parseNights';
import {
  SleepSummaryDayQuery,
  SleepSummaryMonthQuery,
  SleepSummaryWeekQuery,
} from './schema/queries';

/** The present person's nights, by day, week and month. */
export const sleepSummaries = createSummaries('Sleep', {
  D: definePeriod(SleepSummaryDayQuery, parseDay),
  W: definePeriod(SleepSummaryWeekQuery, parseWeek),
  M: definePeriod(SleepSummaryMonthQuery, parseMonth),
});

export const SleepSummaryDataSilo = sleepSummaries.silo;
