import type { DateTime } from 'luxon';

import { createRelativeTimeMonth, type RelativeTimeMonth } from '#platform/relative-time';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

export const DAYS_IN_WEEK = 7;
export const WEEK_HEIGHT = minTouchSize;
export const TITLE_HEIGHT = rivuzeSpacing.huge;

export interface MonthLayout {
  month: RelativeTimeMonth;
  /** The number of empty cells before the month's first day. */
  blanks: number;
  days: number;
  weeks: number;
  /**
   * The distance from the top of the list, in points. Because it's known beforehand, the list can
   * open at any month.
   */
  offset: number;
  height: number;
}

/** The layout of all months from that of `first` to that of `last`. */
export function layOutMonths(first: DateTime, last: DateTime): MonthLayout[] {
  const layouts: MonthLayout[] = [];
  let offset = 0;

  for (let start = first.startOf('month'); start <= last; start = start.endOf('month').plus(1)) {
    const blanks = start.weekday - 1;
    const days = start.endOf('month').day;
    const weeks = Math.ceil((blanks + days) / DAYS_IN_WEEK);
    const height = TITLE_HEIGHT + weeks * WEEK_HEIGHT;
    layouts.push({ month: createRelativeTimeMonth(start), blanks, days, weeks, offset, height });
    offset += height;
  }
  return layouts;
}
