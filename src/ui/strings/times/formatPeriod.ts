import { DateTime } from 'luxon';

import { formatDay } from './formatDay';

/**
 * Formats a period such as "Jun 6 – 12" or "Jun 30 – Jul 6", including both days. The year is added
 * if it isn't the present one.
 */
export function formatPeriod(start: DateTime, end: DateTime): string {
  if (start.hasSame(end, 'day')) return formatDay(start);

  const lastDay = end.toFormat(start.hasSame(end, 'month') ? 'd' : 'LLL d');
  const year = end.hasSame(DateTime.now(), 'year') ? '' : `, ${end.year}`;
  return `${start.toFormat('LLL d')} – ${lastDay}${year}`;
}
