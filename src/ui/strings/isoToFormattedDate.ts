/*
 * Parses an ISO date and hands it to the formatter of its unit. The present is read once per call,
 * so that all comparisons within it use the same moment. A date that can't be parsed reaches no
 * formatter.
 */
import { DateTime } from 'luxon';

import { missingData } from './tables/missingData';
import { platformLocalization } from './tables/platformLocalization';

/** Day, week, month or year. */
export type DateUnit = 'd' | 'w' | 'M' | 'y';

const { getString } = platformLocalization;

function formatDay(day: DateTime, now: DateTime) {
  if (day.hasSame(now, 'day')) return getString('rivuze_today');
  if (day.hasSame(now.minus({ days: 1 }), 'day')) return getString('rivuze_yesterday');
  return day.toFormat(day.hasSame(now, 'year') ? 'ccc, LLL d' : 'LLL d, yyyy');
}

function formatWeek(day: DateTime, now: DateTime) {
  const monday = day.startOf('week');
  const sunday = day.endOf('week');
  const end = sunday.toFormat(sunday.hasSame(monday, 'month') ? 'd' : 'LLL d');
  // Sunday's year decides: in 2025, the week from December 29 reads "Dec 29 – Jan 4, 2026", and in
  // 2026 it has no year.
  const year = sunday.hasSame(now, 'year') ? '' : `, ${sunday.year}`;
  return `${monday.toFormat('LLL d')} – ${end}${year}`;
}

const FORMATS: Record<DateUnit, (day: DateTime, now: DateTime) => string> = {
  d: formatDay,
  w: formatWeek,
  M: (day) => day.toFormat('LLLL yyyy'),
  y: (day) => day.toFormat('yyyy'),
};

/** The period around a date, in the phone's zone: "Yesterday", "Jun 9 – 15", "June 2025". */
export function isoToFormattedDate(iso: string, unit: DateUnit): string {
  const day = DateTime.fromISO(iso);
  return day.isValid ? FORMATS[unit](day, DateTime.now()) : missingData.shown;
}
