import { DateTime } from 'luxon';

import type { CalendarStoreContract, PhoneCalendar, PhoneCalendarEvent } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { clock } from './clock';
import { permissions } from './permissions';

const CALENDARS: PhoneCalendar[] = [
  { id: 'work', name: 'Work', accountName: 'maya@office.example' },
  { id: 'holidays', name: 'Holidays', accountName: 'maya@office.example' },
  { id: 'family', name: 'Family', accountName: 'maya@home.example' },
];

/** Events of every day, by the hour on the wall clock. */
const DAILY = [
  { calendarId: 'work', title: 'Stand-up', from: 9.5, until: 10 },
  { calendarId: 'family', title: 'Lunch with Ada', from: 12.5, until: 13.5 },
  { calendarId: 'work', title: 'Design review', from: 14, until: 16 },
  { calendarId: 'family', title: 'Choir', from: 19, until: 20.5 },
];

const added = simulatedState<readonly PhoneCalendarEvent[]>('phone.calendarEvents', () => []);

function eventsOn(day: DateTime): PhoneCalendarEvent[] {
  const at = (hour: number) =>
    new Date(day.set({ hour: Math.floor(hour), minute: (hour % 1) * 60 }).toMillis()).toISOString();
  return DAILY.map(({ calendarId, title, from, until }) => ({
    id: `${title} ${day.toISODate()}`,
    calendarId,
    title,
    startTime: at(from),
    endTime: at(until),
  }));
}

function eventsBetween(from: string, until: string): PhoneCalendarEvent[] {
  const [start, end] = [Date.parse(from), Date.parse(until)];
  const first = DateTime.fromMillis(start, { zone: clock.timeZone() }).startOf('day');
  const days = Math.ceil((end - first.toMillis()) / (23 * 60 * 60_000));
  const daily = Array.from({ length: days }, (_, index) => eventsOn(first.plus({ days: index })));
  return [...daily.flat(), ...added.get()]
    .filter((event) => Date.parse(event.startTime) < end && Date.parse(event.endTime) > start)
    .toSorted((a, b) => Date.parse(a.startTime) - Date.parse(b.startTime));
}

const isReadable = () => permissions.statusOf('calendar') === 'granted';

simulateModule<CalendarStoreContract>('CalendarStore', {
  getAllCalendars: async () => (isReadable() ? CALENDARS : []),
  getEvents: async (from, until) => (isReadable() ? eventsBetween(from, until) : []),
});

/** The phone's calendars: two accounts with "work", "holidays" and "family". */
export const calendars = {
  list: () => CALENDARS,
  eventsBetween,
  addEvent: (event: Omit<PhoneCalendarEvent, 'id'>) =>
    added.update((all) => [...all, { ...event, id: `added ${all.length + 1}` }]),
};
