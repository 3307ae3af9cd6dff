import { createSummaries, definePeriod } from '#biometrics/summaries';
import type { RelativeTime } from '#platform/relative-time';

import { parseDay } from './schema/parseDay';
import { parseMonth, parseWeek } from './schema/parseNights';
import {
  SleepSummaryDayQuery,
  SleepSummaryMonthQuery,
  SleepSummaryWeekQuery,
} from './schema/queries';
import type { SleepSummarySchema } from './schema/SleepSummarySchema';
import { postProcessSleepSchema } from './treatments/postProcessSleepSchema';

/** Leaves out what the person may not see. */
const treated =
  <Answer, Schema extends SleepSummarySchema>(
    parse: (answer: Answer, period: RelativeTime) => Promise<Schema>,
  ) =>
  async (answer: Answer, period: RelativeTime) =>
    postProcessSleepSchema(await parse(answer, period));

/** The present person's nights, by day, week and month. */
export const sleepSummaries = createSummaries('Sleep', {
  D: definePeriod(SleepSummaryDayQuery, treated(parseDay)),
  W: definePeriod(SleepSummaryWeekQuery, treated(parseWeek)),
  M: definePeriod(SleepSummaryMonthQuery, treated(parseMonth)),
});

export const SleepSummaryDataSilo = sleepSummaries.silo;
export const invalidateSleepSummaryPresent = sleepSummaries.invalidatePresent;
