/*
 * Turns an x of a time axis into text by reversing the numbering of the axis's ticks. A day's x
 * counts fractions of an hour from 0, while weekdays, weeks, month days and months count from 1.
 */
import { DateTime } from 'luxon';

import type { TimeWindow } from '#platform/relative-time';
import { MINUTES_IN_HOUR } from '#platform/utilities';
import { formatPeriod, formatTime } from '#ui/strings';

import { DAY_BREAKDOWNS, type DayBreakdown, type MonthBreakdown } from './timeAxis';

/** Names the time at an x of such an axis: "2:00 PM", "Tuesday", "Jun 9 – 15", "June 4", "June". */
export function nameTime(
  x: number,
  { granularity, startTime }: TimeWindow,
  monthBreakdown: MonthBreakdown = 'W',
  dayBreakdown: DayBreakdown = 'H',
  timeFormatAdjustment = 0,
): string {
  if (granularity === 'D') {
    // With '5m', an x of 30 is 30 / 12 = 2.5 hours, so 150 minutes after midnight.
    const hours = x / DAY_BREAKDOWNS[dayBreakdown].perHour + timeFormatAdjustment;
    const minutes = Math.round(hours * MINUTES_IN_HOUR);
    return formatTime(DateTime.utc().startOf('day').plus({ minutes }));
  }
  if (granularity === 'W') return startTime.plus({ days: x - 1 }).toFormat('cccc');
  if (granularity === 'Y') return startTime.set({ month: x }).toFormat('LLLL');
  if (monthBreakdown === 'D') return startTime.set({ day: x }).toFormat('LLLL d');

  // The first week may begin in the previous month, since x = 1 gives the Monday on or before the
  // start.
  const monday = startTime.plus({ weeks: x - 1 }).startOf('week');
  return formatPeriod(monday, monday.endOf('week'));
}
