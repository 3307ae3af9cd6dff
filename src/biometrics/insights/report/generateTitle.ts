import { DateTime } from 'luxon';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { createTimeWindow } from '#platform/relative-time';
import { inCapitals } from '#ui/strings';

/** The week before the given day's, such as "MAR 3 - MAR 9". */
export function generateTitle(today: DateTime = DateTime.now()): string {
  const { startTime, endTime } = createTimeWindow('W', today.minus({ weeks: 1 }));
  return inCapitals([startTime, endTime].map((day) => day.toFormat('LLL d')).join(' - '));
}

/** The title changes at midnight on Sunday, and then it's another report. */
export const useReportTitle = () => generateTitle(useMidnightRolloverLocalDateRefresh());
