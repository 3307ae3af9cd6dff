// Ticks for the weeks of a month and the months of a year, all in the window's own zone.

import { DateTime, type Zone } from 'luxon';

import type { RivuzeTimeGranularity, TimeWindow } from '#platform/relative-time';
import { guardNotNull, range } from '#platform/utilities';

const MONTHS_IN_YEAR = 12;
const MOST_WEEKS_OF_A_MONTH = 6;

function getPeriodStarts(granularity: RivuzeTimeGranularity, start: DateTime): DateTime[] {
  if (granularity === 'Y') {
    return range(0, MONTHS_IN_YEAR).map((months) => start.startOf('year').plus({ months }));
  }
  if (granularity !== 'M') return [];

  // Each week's start is calculated separately, because a day may begin at one o'clock when the
  // clocks go forward at midnight.
  return range(0, MOST_WEEKS_OF_A_MONTH)
    .map((weeks) => start.plus({ weeks }).startOf('week'))
    .filter((monday) => monday <= start.endOf('month'));
}

/** The label of a week, such as "1-7". The month is below it, where it changes. */
function formatWeek(monday: DateTime, isLast: boolean) {
  const sunday = monday.plus({ days: 6 });
  const days = `${monday.day}-${sunday.day}`;

  if (monday.month !== sunday.month) return `${days}\n${(isLast ? sunday : monday).monthShort}`;
  const isFirstOfMonth = monday.minus({ weeks: 1 }).month !== monday.month;
  return `${days}\n${isFirstOfMonth ? monday.monthShort : ''}`;
}

/**
 * The starts of a month's weeks or a year's months, as ISO texts in UTC. Empty for other windows.
 */
export function getTimeAxisTicks(
  granularity: RivuzeTimeGranularity,
  startTime: DateTime,
): string[] {
  return getPeriodStarts(granularity, startTime)
    .map((start) => start.toUTC().toISO())
    .filter(guardNotNull);
}

/**
 * The label of a month, such as "J". The zone is that of the tick's window. By default, it's the
 * phone's.
 */
function formatMonthTick(tick: string, zone?: Zone | string): string {
  return DateTime.fromISO(tick, { zone }).toFormat('LLLLL');
}

/** The labels, one for each of `getTimeAxisTicks`. */
export function getTimeAxisLabels(
  granularity: RivuzeTimeGranularity,
  startTime: DateTime,
): string[] {
  if (granularity === 'Y') {
    return getTimeAxisTicks('Y', startTime).map((tick) => formatMonthTick(tick, startTime.zone));
  }
  return getPeriodStarts(granularity, startTime).map((monday, index, { length }) =>
    formatWeek(monday, index === length - 1),
  );
}

/** The weeks that overlap a month, counted from 1, with their labels. */
export function getWeeksOfMonthTickInfo({ startTime }: Pick<TimeWindow, 'startTime'>): {
  tickValues: number[];
  labels: string[];
} {
  const labels = getTimeAxisLabels('M', startTime.startOf('month'));
  return { tickValues: range(1, labels.length + 1), labels };
}
