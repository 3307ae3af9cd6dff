// The weeks of a month and the months of a year, all read in the window's own zone.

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

  // Each start is found anew: where clocks go forward at midnight, a day begins at one.
  return range(0, MOST_WEEKS_OF_A_MONTH)
    .map((weeks) => start.plus({ weeks }).startOf('week'))
    .filter((monday) => monday <= start.endOf('month'));
}

/** "1-7", and below it the month wherever that is news. */
function formatWeek(monday: DateTime, isLast: boolean) {
  const sunday = monday.plus({ days: 6 });
  const days = `${monday.day}-${sunday.day}`;

  if (monday.month !== sunday.month) return `${days}\n${(isLast ? sunday : monday).monthShort}`;
  const isFirstOfMonth = monday.minus({ weeks: 1 }).month !== monday.month;
  return `${days}\n${isFirstOfMonth ? monday.monthShort : ''}`;
}

/** The starts of a month's weeks or a year's months, as ISO texts in UTC. Other windows have none. */
export function getTimeAxisTicks(
  granularity: RivuzeTimeGranularity,
  startTime: DateTime,
): string[] {
  return getPeriodStarts(granularity, startTime)
    .map((start) => start.toUTC().toISO())
    .filter(guardNotNull);
}

/** "J". The zone is that of the tick's window: the phone's, unless given. */
function formatMonthTick(tick: string, zone?: Zone | string): string {
  return DateTime.fromISO(tick, { zone }).toFormat('LLLLL');
}

/** One for each of `getTimeAxisTicks`. */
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

/** The weeks that a month touches, counted from 1, and their labels. */
export function getWeeksOfMonthTickInfo({ startTime }: Pick<TimeWindow, 'startTime'>): {
  tickValues: number[];
  labels: string[];
} {
  const labels = getTimeAxisLabels('M', startTime.startOf('month'));
  return { tickValues: range(1, labels.length + 1), labels };
}
