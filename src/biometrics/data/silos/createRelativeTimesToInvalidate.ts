import { Interval, type DateTime } from 'luxon';

import {
  createRelativeTime,
  RivuzeTimeGranularityToDurationUnit,
  type RelativeTime,
  type RivuzeTimeGranularity,
} from '#platform/relative-time';

/** Calendar dates step in UTC: no clock change lies between two, and no zone has to be asked. */
const asCalendarDate = (time: DateTime) => time.setZone('utc', { keepLocalTime: true });

function periodsBetween(first: DateTime, last: DateTime, granularity: RivuzeTimeGranularity) {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  const periods: RelativeTime[] = [];
  for (let start = first.startOf(unit); start <= last; start = start.plus({ [unit]: 1 })) {
    periods.push(createRelativeTime(start, granularity));
  }
  return periods;
}

/**
 * The days, then the weeks, then the months that the range touches in the zone of `from`, both ends
 * included. Null if it is no range.
 */
export function createRelativeTimesToInvalidate(
  from: DateTime,
  to: DateTime,
): RelativeTime[] | null {
  if (!Interval.fromDateTimes(from, to).isValid) return null;

  const [first, last] = [asCalendarDate(from), asCalendarDate(to.setZone(from.zone))];
  return (['D', 'W', 'M'] as const).flatMap((each) => periodsBetween(first, last, each));
}
