import type { DateTime } from 'luxon';

import { getWeekOfPlan, type PfpAdherenceRecord } from '#fitness-plan';
import { momentFromDate, momentNow, momentToLocalDate } from '#fitness-plan/base';
import { filterMap } from '#platform/utilities';
import { formatPeriod, isoToFormattedDate } from '#ui/strings';

interface TextOptions {
  /** Whether the text is for a screen reader. */
  accessible?: boolean;
}

const SUFFIXES: Readonly<Record<number, string>> = { 1: 'st', 2: 'nd', 3: 'rd' };

/** Formats a day as "August 15th". The phone's engine has no `Intl.PluralRules`. */
function speakDay(date: DateTime): string {
  const { day } = date;
  const isTeen = day > 10 && day < 20;
  const name = date.toFormat('LLLL d', { locale: 'en-US' });
  return name + ((!isTeen && SUFFIXES[day % 10]) || 'th');
}

/** Formats a week as "Aug 15 – 21", or for screen readers as "from August 15th to August 21st". */
export function getWeekRange(firstDay: DateTime, { accessible = false }: TextOptions = {}): string {
  const lastDay = firstDay.plus({ days: 6 });
  return accessible
    ? `from ${speakDay(firstDay)} to ${speakDay(lastDay)}`
    : formatPeriod(firstDay, lastDay);
}

export const getFirstDayOfWeek = (startDate: string, week: number): DateTime =>
  momentFromDate(startDate).plus({ weeks: week - 1 });

/** The dates of the plan's current week, or of the calendar's if no plan runs. */
export const getCurrentWeekRange = (startDate?: string, options?: TextOptions): string =>
  getWeekRange(
    startDate
      ? getFirstDayOfWeek(startDate, getWeekOfPlan(startDate))
      : momentNow().startOf('week'),
    options,
  );

/**
 * Formats a day as "today", "yesterday", "Aug 16", or "Aug 16, 2022" if it's in another year. For
 * screen readers, the month is written out.
 */
export function getDateAsText(day: DateTime, { accessible = false }: TextOptions = {}): string {
  const isRecent = day >= momentNow().startOf('day').minus({ days: 1 });
  if (isRecent) return isoToFormattedDate(momentToLocalDate(day), 'd').toLowerCase();
  if (accessible) return day.toFormat('LLLL d, yyyy');
  return day.toFormat(day.hasSame(momentNow(), 'year') ? 'LLL d' : 'LLL d, yyyy');
}

const formatDay =
  (defaultFormat: string) =>
  (day: string, format = defaultFormat): string =>
    momentFromDate(day).toFormat(format);

/** The day of the month: "7" for "2026-05-07", unless the format says otherwise. */
export const getMonthDayFromDate = formatDay('d');
/** The month: "5" for "2026-05-07", unless the format says otherwise. */
export const getMonthFromDate = formatDay('L');

/** The time until the next local midnight. */
export function millisecondsToTomorrow(): number {
  const now = momentNow();
  return now.plus({ days: 1 }).startOf('day').toMillis() - now.toMillis();
}

/** A workout that has counted for the plan, and that the health data service knows. */
export interface CountedWorkout {
  /** The start of the day on which it counted. */
  date: DateTime;
  activitySessionId: string;
}

/**
 * The workouts that have counted. Those of the evening before the plan's start are shown on its
 * first day.
 */
export const getCountedWorkouts = (
  startDate: string,
  week: number,
  adherence: readonly PfpAdherenceRecord[] = [],
): CountedWorkout[] =>
  filterMap(adherence, ({ day, activitySessionId }) =>
    activitySessionId && getWeekOfPlan(startDate, day) === week
      ? { date: momentFromDate(day < startDate ? startDate : day), activitySessionId }
      : null,
  );
