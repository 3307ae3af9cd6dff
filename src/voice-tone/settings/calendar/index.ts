// The calendar events beside a person's moments.

export { CalendarSettings } from './CalendarSettings';
export { CalendarView, type CalendarSheet } from './CalendarView';
export { useCalendarSync } from './useCalendarSync';
