import { DateTime } from 'luxon';

/** Formats a day such as "Wed, Jun 4". The year is added if it isn't the present one. */
export function formatDay(day: DateTime): string {
  const isThisYear = day.hasSame(DateTime.now(), 'year');
  return day.toFormat(isThisYear ? 'ccc, LLL d' : 'ccc, LLL d, yyyy');
}
