import { DateTime } from 'luxon';

import { missingData } from '../tables/missingData';
import { platformLocalization } from '../tables/platformLocalization';
import { formatDay } from './formatDay';
import { formatPeriod } from './formatPeriod';

/** The length of the period: day, week, month or year. */
export type DateUnit = 'd' | 'w' | 'M' | 'y';

const { getString } = platformLocalization;

function nameDay(day: DateTime) {
  const now = DateTime.now();
  if (day.hasSame(now, 'day')) return getString('rivuze_today');
  if (day.hasSame(now.minus({ days: 1 }), 'day')) return getString('rivuze_yesterday');
  return formatDay(day);
}

const FORMATS: Record<DateUnit, (day: DateTime) => string> = {
  d: nameDay,
  w: (day) => formatPeriod(day.startOf('week'), day.endOf('week')),
  M: (day) => day.toFormat('LLLL yyyy'),
  y: (day) => day.toFormat('yyyy'),
};

/**
 * Names the period that contains a date, in the phone's zone: "Yesterday", "Jun 9 – 15", "June
 * 2025".
 */
export function isoToFormattedDate(iso: string, unit: DateUnit): string {
  const day = DateTime.fromISO(iso);
  return day.isValid ? FORMATS[unit](day) : missingData.shown;
}
