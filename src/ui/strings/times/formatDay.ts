import { DateTime } from 'luxon';

/** "Wed, Jun 4", with the year where it isn't this one. */
export function formatDay(day: DateTime): string {
  const isThisYear = day.hasSame(DateTime.now(), 'year');
  return day.toFormat(isThisYear ? 'ccc, LLL d' : 'ccc, LLL d, yyyy');
}
