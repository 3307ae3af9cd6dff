import { DateTime, FixedOffsetZone } from 'luxon';

import { createRelativeDateTimeString } from '#platform/relative-time';
import { MINUTES_IN_HOUR } from '#platform/utilities';
import { formatDay } from '#ui/strings';

import { vbmL10n } from '../../strings';

/** The beginning of the sentence with an emotion's words: "So far today", "Today", or neither. */
export type DateFormatType = 'current' | 'daily_summary' | 'historical';

/** The hour from which today counts as complete. */
const EVENING_HOUR = 19;

export function isToday(time: DateTime): boolean {
  return time.hasSame(DateTime.now(), 'day');
}

export function calculateDateFormatTypeForDescriptorSentence(time: DateTime): DateFormatType {
  if (!isToday(time)) return 'historical';
  return DateTime.now().hour >= EVENING_HOUR ? 'daily_summary' : 'current';
}

/** A day as a text, such as "Today, Jun 13", "Thu, Jun 12" and "Tue, Dec 31, 2024". */
export function generateDateTimeSessionDisplayDate(time: DateTime): string {
  if (isToday(time))
    return `${vbmL10n.getString('vbm_time_utils_today')}, ${time.toFormat('MMM d')}`;
  return formatDay(time);
}

function parseIsoTimePointWithOffset(isoText: string, offsetInHours: number): DateTime {
  const zone = FixedOffsetZone.instance(offsetInHours * MINUTES_IN_HOUR);
  return DateTime.fromISO(isoText, { zone });
}

/** The day of an instant for a person at that offset from UTC, such as "2024-03-10". */
export function generateLocalDayStringFromUTCDate(isoText: string, offsetInHours: number): string {
  return createRelativeDateTimeString(parseIsoTimePointWithOffset(isoText, offsetInHours), 'D');
}

/** A time as value and unit, such as "9:30" and "AM", whatever the phone's language. */
export function getTimeValueUnitPair(time: DateTime, format = 'h:mm') {
  return { time: time.toFormat(format), timeSuffix: time.toFormat('a', { locale: 'en-US' }) };
}
