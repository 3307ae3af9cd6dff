import { DateTime } from 'luxon';

import { RivuzeTimeGranularityToDurationUnit, type RivuzeTimeGranularity } from './granularity';
import { requireValid } from './requireValid';
import { createTimeWindow, type TimeWindow } from './timeWindow';

export interface RelativeTimeDay {
  readonly granularity: 'D';
  readonly year: number;
  /** The month, from 1 to 12. */
  readonly month: number;
  readonly day: number;
}

export interface RelativeTimeWeek {
  readonly granularity: 'W';
  /** The year to which the week belongs: 30 December 2024 is in the first week of 2025. */
  readonly year: number;
  readonly week: number;
}

export interface RelativeTimeMonth {
  readonly granularity: 'M';
  readonly year: number;
  readonly month: number;
}

export interface RelativeTimeYear {
  readonly granularity: 'Y';
  readonly year: number;
}

/**
 * A calendar period, without an instant or a zone. Stored periods are compared with new ones by
 * their JSON text, so the order of the fields must not change.
 */
export type RelativeTime =
  | RelativeTimeDay
  | RelativeTimeWeek
  | RelativeTimeMonth
  | RelativeTimeYear;

export function createRelativeTimeDay(time: DateTime): RelativeTimeDay {
  const { year, month, day } = requireValid(time);
  return { granularity: 'D', year, month, day };
}

export function createRelativeTimeWeek(time: DateTime): RelativeTimeWeek {
  const { weekYear, weekNumber } = requireValid(time);
  return { granularity: 'W', year: weekYear, week: weekNumber };
}

export function createRelativeTimeMonth(time: DateTime): RelativeTimeMonth {
  const { year, month } = requireValid(time);
  return { granularity: 'M', year, month };
}

function createRelativeTimeYear(time: DateTime): RelativeTimeYear {
  return { granularity: 'Y', year: requireValid(time).year };
}

type RelativeTimeOf = { [Time in RelativeTime as Time['granularity']]: Time };

const creators: { [Of in RivuzeTimeGranularity]: (time: DateTime) => RelativeTimeOf[Of] } = {
  D: createRelativeTimeDay,
  W: createRelativeTimeWeek,
  M: createRelativeTimeMonth,
  Y: createRelativeTimeYear,
};

/** The period that contains the time, in the time's own zone. */
export function createRelativeTime<Granularity extends RivuzeTimeGranularity>(
  time: DateTime,
  granularity: Granularity,
): RelativeTimeOf[Granularity] {
  return creators[granularity](time);
}

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

/**
 * The period's key, for caches and as the health data service's `timeString`: "2026-12-25",
 * "2026-W52", "2026-12" or "2026". Its digits don't depend on the language.
 */
export function printRelativeTime(period: RelativeTime): string {
  const year = pad(period.year, 4);
  if (period.granularity === 'D') return `${year}-${pad(period.month)}-${pad(period.day)}`;
  if (period.granularity === 'W') return `${year}-W${pad(period.week)}`;
  if (period.granularity === 'M') return `${year}-${pad(period.month)}`;
  return year;
}

export function createRelativeDateTimeString(
  time: DateTime,
  granularity: RivuzeTimeGranularity,
): string {
  return printRelativeTime(createRelativeTime(time, granularity));
}

/** When the period begins, in the phone's zone. */
export function translateToDateTime(period: RelativeTime): DateTime {
  // Every key is an ISO date, so it can be parsed.
  return requireValid(DateTime.fromISO(printRelativeTime(period)));
}

/**
 * The number of the period, counted from a Monday long ago. Consecutive periods have consecutive
 * numbers, even at new year.
 */
export function countPeriods(period: RelativeTime): number {
  const unit = RivuzeTimeGranularityToDurationUnit[period.granularity];
  return Math.round(translateToDateTime(period).diff(DateTime.local(2001), unit).as(unit));
}

export function isRelativeTimeEqual(a: RelativeTime, b: RelativeTime): boolean {
  return printRelativeTime(a) === printRelativeTime(b);
}

export function relativeTimeContainsNow(period: RelativeTime): boolean {
  return isRelativeTimeEqual(period, createRelativeTime(DateTime.now(), period.granularity));
}

/** The window of that granularity that contains the start of the period. */
export function createRelativeTimeWindow(
  period: RelativeTime,
  granularity: RivuzeTimeGranularity = period.granularity,
): TimeWindow {
  return createTimeWindow(granularity, translateToDateTime(period));
}
