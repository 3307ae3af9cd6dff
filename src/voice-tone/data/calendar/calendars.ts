import { DateTime } from 'luxon';

import { CalendarStore, type PhoneCalendar } from '#native';
import type { TimeWindow } from '#platform/relative-time';

import { getCalendarIdsExcludeList, getCalendarSyncIsEnabled } from '../band';
import type { VbmCalendarEvent } from '../records';
import { calendarPermission } from './calendarPermission';

/** All calendars on the phone. There are none without the permission. */
export const getAllCalendars = (): Promise<PhoneCalendar[]> => CalendarStore.getAllCalendars();

/**
 * The day's events in the calendars that the person hasn't excluded. There are none without the
 * setting or the permission. Call this on each read, and cache no events.
 */
export async function getCalendarEvents({
  startTime,
  endTime,
}: TimeWindow): Promise<VbmCalendarEvent[]> {
  if (!(await getCalendarSyncIsEnabled())) return [];
  if ((await calendarPermission.hasPermission()) !== 'granted') return [];

  const [events, excluded] = await Promise.all([
    CalendarStore.getEvents(startTime.toUTC().toISO() ?? '', endTime.plus(1).toUTC().toISO() ?? ''),
    getCalendarIdsExcludeList(),
  ]);
  return events
    .filter(({ calendarId }) => !excluded.includes(calendarId))
    .map(({ id, title, ...times }) => ({
      id,
      title,
      startTime: DateTime.fromISO(times.startTime),
      endTime: DateTime.fromISO(times.endTime),
    }));
}
