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
  /** An ISO date-time, as is the end. */
  startTime: string;
  endTime: string;
}

/** The phone's calendars. Without the permission to read them, there are none. */
export interface CalendarStoreContract {
  getAllCalendars(): Promise<PhoneCalendar[]>;
  /** The events of all calendars that overlap this time, the earliest first. */
  getEvents(from: string, until: string): Promise<PhoneCalendarEvent[]>;
}

export const CalendarStore = nativeModule<CalendarStoreContract>('CalendarStore');
