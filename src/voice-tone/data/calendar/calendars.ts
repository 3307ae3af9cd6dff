import type { PhoneCalendar } from '#native';
import type { TimeWindow } from '#platform/relative-time';

import type { VbmCalendarEvent } from '../records';

/** Not built yet: there are none. */
export async function getAllCalendars(): Promise<PhoneCalendar[]> {
  return [];
}

/**
 * The day's events in the calendars that the person hasn't left out: none without the setting or
 * the permission. Ask at each read, and keep them in no cache. Not built yet: there are none.
 */
export async function getCalendarEvents(_day: TimeWindow): Promise<VbmCalendarEvent[]> {
  return [];
}
