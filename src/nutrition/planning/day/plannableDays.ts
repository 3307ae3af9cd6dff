import type { DateTime } from 'luxon';

/**
 * Whether a day is in the next week. Weeks begin on Monday, and the menu covers this one and the
 * next.
 */
export const isInNextWeek = (day: DateTime, today: DateTime) =>
  day.startOf('week') > today.startOf('week');

/** The same day in the phone's zone, or today if nothing can be planned for it. */
export function toPlannableDay(day: DateTime | undefined, today: DateTime): DateTime {
  const local = day?.setZone(today.zone, { keepLocalTime: true }).startOf('day');
  const first = today.startOf('day');
  const end = first.startOf('week').plus({ weeks: 2 });
  return local?.isValid && local >= first && local < end ? local : first;
}
