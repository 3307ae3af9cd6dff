import { DateTime } from 'luxon';

import type { TimeWindow } from '#platform/relative-time';
import { inCapitals } from '#ui/strings';

import { sleepLocalization } from '../../strings';

/** Names yesterday by its date: today shows last night, which "yesterday" could be taken for. */
export function sleepTimeWindowDateDisplayOverride({
  granularity,
  startTime,
}: TimeWindow): string | undefined {
  if (granularity !== 'D') return undefined;

  const now = DateTime.now().setZone(startTime.zone);
  if (startTime.hasSame(now, 'day')) {
    return inCapitals(sleepLocalization.getString('sleep_landing_last_night'));
  }
  const isYesterday = startTime.hasSame(now.minus({ day: 1 }), 'day');
  return isYesterday ? inCapitals(startTime.toFormat('LLL d, y')) : undefined;
}
