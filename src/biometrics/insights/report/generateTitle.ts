import { DateTime } from 'luxon';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { createTimeWindow } from '#platform/relative-time';
import { inCapitals } from '#ui/strings';

/** "MAR 3 - MAR 9": the week before that day's. */
export function generateTitle(today: DateTime = DateTime.now()): string {
  const { startTime, endTime } = createTimeWindow('W', today.minus({ weeks: 1 }));
  return inCapitals([startTime, endTime].map((day) => day.toFormat('LLL d')).join(' - '));
}

/** It moves on at Sunday's midnight. Then it's another report. */
export const useReportTitle = () => generateTitle(useMidnightRolloverLocalDateRefresh());
