import { expect, test } from 'vitest';

import { CalendarStore } from '#native';

import { simulatedPhone } from '../simulatedPhone';

const { calendars, permissions } = simulatedPhone;

test('the calendars and what overlaps a time are there while reading is allowed', async () => {
  calendars.addEvent({
    calendarId: 'holidays',
    title: 'Fair',
    startTime: '2025-06-12T08:00:00.000Z',
    endTime: '2025-06-14T08:00:00.000Z',
  });
  const ask = async () => ({
    accounts: new Set((await CalendarStore.getAllCalendars()).map((one) => one.accountName)).size,
    titles: (
      await CalendarStore.getEvents('2025-06-13T13:00:00.000Z', '2025-06-13T17:30:00.000Z')
    ).map(({ title }) => title),
  });
  expect(await ask()).toEqual({ accounts: 0, titles: [] });

  permissions.set('calendar', 'granted');
  // In Berlin, this is from three o'clock to half past seven.
  expect(await ask()).toEqual({ accounts: 2, titles: ['Fair', 'Design review', 'Choir'] });
});
