import { DateTime } from 'luxon';

import type { UserExperimentWrapper } from '#programs/base';
import { formatPeriod } from '#ui/strings';

/** Writes a program's dates as "May 5 – 11", with the year if it isn't this one. */
export function describePeriod({ userExperimentInstance }: UserExperimentWrapper): string {
  const { startTime, expectedEndTime, userTimeZone: zone } = userExperimentInstance;
  const start = DateTime.fromMillis(startTime, { zone });
  // The end time itself isn't part of the program.
  const end = DateTime.fromMillis(Math.max(startTime, expectedEndTime - 1), { zone });
  return formatPeriod(start, end);
}
