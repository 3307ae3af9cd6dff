export { calendarPermission } from './calendarPermission';
export { getAllCalendars, getCalendarEvents } from './calendars';
