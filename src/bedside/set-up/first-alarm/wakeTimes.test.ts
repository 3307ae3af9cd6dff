import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  checkForEveryDay,
  checkForWeekDay,
  checkForWeekend,
  getAlarmConfigurationText,
  initializeChosenDayMap,
  isDateToday,
  isDateTomorrow,
} from './wakeTimes';

const NONE = initializeChosenDayMap(false);
const ALL = initializeChosenDayMap(true);

test.each([
  { light: true, smart: true, time: '2025-06-16T07:10:00', named: ['6:50', '6:40', '7:10 AM'] },
  { light: false, smart: true, time: '2025-06-16T07:10:00', named: ['6:40', '7:10 AM'] },
  { light: true, smart: false, time: '2025-06-16T00:10:00', named: ['11:50 PM', '12:10 AM'] },
  { light: false, smart: false, time: '2025-06-16T12:00:00', named: ['12:00 PM'] },
  // The phone's clock skips this hour, but the device's may have it.
  { light: false, smart: false, time: '2025-03-30T02:30:00', named: ['2:30 AM'] },
])('$time with light $light and smart alarm $smart', ({ light, smart, time, named }) => {
  const text = getAlarmConfigurationText(light, smart, time);
  for (const one of named) expect(text).toContain(one);
  expect(text.match(/\d:\d\d/g)).toHaveLength(named.length);
  expect(text).not.toContain('{');
});

test('working days and weekends are told apart from a few or all days', () => {
  const weekend = { ...NONE, SA: true, SU: true };
  const working = { ...ALL, SA: false, SU: false };
  const days = [working, weekend, ALL, NONE, { ...working, MO: false }];
  expect(days.map(checkForWeekDay)).toEqual([true, false, false, false, false]);
  expect(days.map(checkForWeekend)).toEqual([false, true, false, false, false]);

  const trigger = { scheduledTime: '2025-06-16T07:00:00' };
  expect(checkForEveryDay({ trigger: { ...trigger, recurrence: { freq: 'DAILY' } } })).toBe(true);
  expect(checkForEveryDay({ trigger })).toBe(false);
});

test('today and tomorrow are those of the device', () => {
  // In that zone it is also Friday, but in Berlin it's 16:30.
  simulatedPhone.clock.set('2025-06-13T16:30:20');
  const there = (text: string) => DateTime.fromISO(text, { zone: 'America/Los_Angeles' });

  const times = ['2025-06-13T07:30', '2025-06-13T07:31', '2025-06-14T07:00', '2025-06-15T07:00'];
  expect(times.map((time) => isDateToday(there(time)))).toEqual([false, true, false, false]);
  expect(times.map((time) => isDateTomorrow(there(time)))).toEqual([false, false, true, false]);
});
