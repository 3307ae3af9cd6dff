import { nativeModule } from '../nativeModule';

export interface PhoneCalendar {
  id: string;
  name: string;
  accountName: string;
}

export interface PhoneCalendarEvent {
  id: string;
  calendarId: string;
  title: string;
  /** The event's start as an ISO date-time, like its end. */
  startTime: string;
  endTime: string;
}

/** The phone's calendars. Without the permission, they are empty. */
export interface CalendarStoreContract {
  getAllCalendars(): Promise<PhoneCalendar[]>;
  /** Events of all calendars that overlap this period, the earliest first. */
  getEvents(from: string, until: string): Promise<PhoneCalendarEvent[]>;
}

export const CalendarStore = nativeModule<CalendarStoreContract>('CalendarStore');
