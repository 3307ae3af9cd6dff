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

/**
 * The phone's calendars. Without the permission, they are empty. On iOS, an `EKEventStore` that was
 * made before the person allowed it stays empty, and has to be replaced.
 */
export interface CalendarStoreContract {
  getAllCalendars(): Promise<PhoneCalendar[]>;
  /**
   * Events of all calendars that overlap this period, the earliest first. They name what somebody
   * was at, so birthdays, holidays and whatever else lasts all day are left out, and so is what was
   * declined or canceled.
   */
  getEvents(from: string, until: string): Promise<PhoneCalendarEvent[]>;
}

export const CalendarStore = nativeModule<CalendarStoreContract>('CalendarStore');
