import type { DateTime } from 'luxon';

import type { PfpAdherenceRecord } from '#fitness-plan';
import { momentFromDate, momentNow, momentToLocalDate } from '#fitness-plan/base';
import {
  createRelativeTimeWeek,
  isRelativeTimeEqual,
  translateToDateTime,
  type RelativeTime,
} from '#platform/relative-time';
import { filterMap } from '#platform/utilities';
import { isoToFormattedDate } from '#ui/strings';

/** A week from Monday on. */
export type Week = ReturnType<typeof createRelativeTimeWeek>;

interface TextOptions {
  /** For a screen reader. */
  accessible?: boolean;
}

const SUFFIXES: Readonly<Record<number, string>> = { 1: 'st', 2: 'nd', 3: 'rd' };

/** "August 15th". The phone's engine has no `Intl.PluralRules`. */
function speakDay(date: DateTime): string {
  const { day } = date;
  const isTeen = day > 10 && day < 20;
  return `${date.toFormat('LLLL d')}${(!isTeen && SUFFIXES[day % 10]) || 'th'}`;
}

/** "Aug 15-21" or "Jun 27 - Jul 03", and spoken "from August 15th to August 21st". */
export function getWeekRangeFromRelativeTimeWeek(
  week: RelativeTime,
  { accessible = false }: TextOptions = {},
): string {
  const monday = translateToDateTime(week);
  const sunday = monday.plus({ days: 6 });
  if (accessible) return `from ${speakDay(monday)} to ${speakDay(sunday)}`;
  return monday.hasSame(sunday, 'month')
    ? `${monday.toFormat('LLL dd')}-${sunday.toFormat('dd')}`
    : `${monday.toFormat('LLL dd')} - ${sunday.toFormat('LLL dd')}`;
}

export const getCurrentWeekRange = (options?: TextOptions): string =>
  getWeekRangeFromRelativeTimeWeek(createRelativeTimeWeek(momentNow()), options);

/** Which week it is, if the plan's first one is 1. */
export function getCurrentWeekNumber(firstWeek: Week, week: Week): number {
  const { weeks } = translateToDateTime(week).diff(translateToDateTime(firstWeek), 'weeks');
  return Math.round(weeks) + 1;
}

/** "today", "yesterday", "Aug 16", and spoken "August 16, 2022". */
export function getDateAsText(day: DateTime, { accessible = false }: TextOptions = {}): string {
  const isRecent = day >= momentNow().startOf('day').minus({ days: 1 });
  if (isRecent) return isoToFormattedDate(momentToLocalDate(day), 'd').toLowerCase();
  return day.toFormat(accessible ? 'LLLL d, yyyy' : 'LLL dd');
}

const formatDay =
  (defaultFormat: string) =>
  (day: string, format = defaultFormat): string =>
    momentFromDate(day).toFormat(format);

/** "7" of "2026-05-07", unless the format says otherwise. */
export const getMonthDayFromDate = formatDay('d');
/** "5" of "2026-05-07", unless the format says otherwise. */
export const getMonthFromDate = formatDay('L');

/** Until the next local midnight. */
export function millisecondsToTomorrow(): number {
  const now = momentNow();
  return now.plus({ days: 1 }).startOf('day').toMillis() - now.toMillis();
}

/** A workout that has counted for the plan, and that the health data know. */
export interface CountedWorkout {
  /** The start of the day on which it counted. */
  date: DateTime;
  activitySessionId: string;
}

export const getWeeklyAdherenceDataFromRelativeTimeWeek = (
  week: RelativeTime,
  adherence: readonly PfpAdherenceRecord[] = [],
): CountedWorkout[] =>
  filterMap(adherence, ({ day, activitySessionId }) => {
    const date = momentFromDate(day);
    const isInWeek = isRelativeTimeEqual(createRelativeTimeWeek(date), week);
    return activitySessionId && isInWeek ? { date, activitySessionId } : null;
  });
