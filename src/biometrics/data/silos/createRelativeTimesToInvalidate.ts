import { Interval, type DateTime } from 'luxon';

import {
  createRelativeTime,
  RivuzeTimeGranularityToDurationUnit,
  type RelativeTime,
  type RivuzeTimeGranularity,
} from '#platform/relative-time';

/** Calendar dates are counted in UTC, where no clock change lies between two days. */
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
 * Lists the days, then the weeks, then the months of a range, both ends included, in the zone of
 * `from`. Null if the range isn't valid.
 */
export function createRelativeTimesToInvalidate(
  from: DateTime,
  to: DateTime,
): RelativeTime[] | null {
  if (!Interval.fromDateTimes(from, to).isValid) return null;

  const [first, last] = [asCalendarDate(from), asCalendarDate(to.setZone(from.zone))];
  return (['D', 'W', 'M'] as const).flatMap((each) => periodsBetween(first, last, each));
}
