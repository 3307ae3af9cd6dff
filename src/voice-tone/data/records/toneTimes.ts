import { DateTime } from 'luxon';

/** How the sentence of an emotion's words begins: "So far today", "Today", or neither. */
export type DateFormatType = 'current' | 'daily_summary' | 'historical';

export function isToday(time: DateTime): boolean {
  return time.hasSame(DateTime.now(), 'day');
}

/** Not built yet: says that every day is over. */
export function calculateDateFormatTypeForDescriptorSentence(_time: DateTime): DateFormatType {
  return 'historical';
}

/** Not built yet: "3/10/2024" for every day. */
export function generateDateTimeSessionDisplayDate(time: DateTime): string {
  return time.toLocaleString();
}

/** Not built yet: the text's own date. */
export function generateLocalDayStringFromUTCDate(isoText: string, _offsetInHours: number): string {
  return isoText.slice(0, 10);
}

/** Such as "9:30" and "AM". */
export function getTimeValueUnitPair(time: DateTime, format = 'h:mm') {
  return { time: time.toFormat(format), timeSuffix: time.toFormat('a') };
}

/** Not built yet: reads it in the phone's zone. */
export function parseIsoTimePointWithOffset(isoText: string, _offsetInHours: number): DateTime {
  return DateTime.fromISO(isoText);
}
