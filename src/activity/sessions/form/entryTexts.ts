/*
 * Writes a workout's day, start and total time as people read them, with words from the localized
 * strings.
 */
import { DateTime } from 'luxon';

import { activityLocalization } from '#activity/strings';

import type { ActivityTotalTime } from '../ActivityValues';

const { getString } = activityLocalization;

/**
 * Their order is the order in the text, and each name is part of a string's key.
 */
export const TOTAL_TIME_UNITS = ['hours', 'minutes', 'seconds'] as const;
type TotalTimeUnit = (typeof TOTAL_TIME_UNITS)[number];

export function formatDay(time: DateTime): string {
  const now = DateTime.now();
  if (time.hasSame(now, 'day')) return getString('new_activity_today');
  return time.toFormat(time.hasSame(now, 'year') ? 'EEE MMM d' : 'EEE MMM d, yyyy');
}

/**
 * The remainder is 0 at midnight and noon, which must read 12; 13 becomes 1 pm.
 */
function clockOf({ hour, minute }: DateTime) {
  return {
    hours: hour % 12 || 12,
    minutes: String(minute).padStart(2, '0'),
    period: getString(hour < 12 ? 'new_activity_am' : 'new_activity_pm'),
  };
}

export const formatTime = (time: DateTime) => getString('activity_updated_time', clockOf(time));

export const formatDateTime = (time: DateTime) =>
  getString('activity_updated_datetime', { day: formatDay(time), ...clockOf(time) });

const formatAmount = (unit: TotalTimeUnit, value: number) =>
  getString(`new_activity_${unit}_value`, { value: Math.floor(value) });

export function formatTotalTime(total: ActivityTotalTime): string {
  // Units below one are left out, so 1 hour and 30.9 seconds shows 1 and 30. If none is left, it's
  // zero minutes.
  const parts = TOTAL_TIME_UNITS.filter((unit) => total[unit] >= 1);
  return (
    parts.map((unit) => formatAmount(unit, total[unit])).join(' ') || formatAmount('minutes', 0)
  );
}
