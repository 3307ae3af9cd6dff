import { DateTime } from 'luxon';

/** "Fri Jun 13 2025", whatever the phone's language. */
const FORMAT = 'EEE MMM dd yyyy';
const ENGLISH = { locale: 'en-US' };

const AVAILABLE_FOR = { days: 7 };

export function todayAsCompletedDate(): string {
  return DateTime.now().toFormat(FORMAT, ENGLISH);
}

/** Counted from that day's midnight. What is no date never expires. */
export function hasExpired(completedDate: string | null): boolean {
  const day = DateTime.fromFormat(completedDate ?? '', FORMAT, ENGLISH);
  return day.isValid && DateTime.now() > day.plus(AVAILABLE_FOR);
}
