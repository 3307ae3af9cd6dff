import { DateTime } from 'luxon';

import type { UserExperimentWrapper } from '#programs/base';
import { formatPeriod } from '#ui/strings';

/** "May 5 – 11", with the year if it isn't this one. */
export function describePeriod({ userExperimentInstance }: UserExperimentWrapper): string {
  const { startTime, expectedEndTime, userTimeZone: zone } = userExperimentInstance;
  const start = DateTime.fromMillis(startTime, { zone });
  // The program ends right before its end.
  const end = DateTime.fromMillis(Math.max(startTime, expectedEndTime - 1), { zone });
  return formatPeriod(start, end);
}
