import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { simulatedBedsideAlarms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { bedsidePower, leaveOneOffsOn, readBedside, setBedsideTimeZone } from './bedsideDevices';
import { lampAt } from './lamp';
import type { AlarmConfiguration } from './records';

type AlarmRecurrence = AlarmConfiguration['trigger']['recurrence'];

const { clock, devices } = simulatedPhone;
const EVERY_DAY: AlarmRecurrence = { freq: 'DAILY' };

let serialNumber = '';

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  serialNumber = devices.add().identifier;
});

const add = (scheduledTime: string, recurrence?: AlarmRecurrence) =>
  simulatedBedsideAlarms.add(serialNumber, {
    assets: [],
    extensions: [{ name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' }],
    trigger: { scheduledTime, recurrence },
  });
const device = () => readBedside(serialNumber);
const rangAt = () =>
  device()?.rang.map(({ at }) => DateTime.fromMillis(at).toFormat('MM-dd HH:mm'));

test.each([
  ['a daily one', '07:00', { freq: 'DAILY' }, ['03-28 07:00', '03-29 07:00', '03-30 07:00']],
  [
    'in the hour that is skipped',
    '02:30',
    { freq: 'DAILY' },
    ['03-28 02:30', '03-29 03:30', '03-30 02:30'],
  ],
  ['once', '07:00', undefined, ['03-28 07:00']],
  [
    'on the weekend',
    '07:00',
    { freq: 'WEEKLY', byDay: ['SU', 'SA'] },
    ['03-28 07:00', '03-29 07:00'],
  ],
  ['every other day', '07:00', { freq: 'DAILY', interval: 2 }, ['03-28 07:00', '03-30 07:00']],
])('over the night when the clocks go forward it rings: %s', (_, time, recurrence, rang) => {
  clock.set('2026-03-27T22:00');
  add(`2026-03-28T${time}:00`, recurrence);
  clock.set('2026-03-30T22:00');
  expect(rangAt()).toEqual(rang);
});

test('what comes twice when the clocks go back rings once', () => {
  clock.set('2025-10-25T22:00');
  add('2025-10-26T02:30:00', EVERY_DAY);
  clock.set('2025-10-27T01:00');
  expect(rangAt()).toEqual(['10-26 02:30']);
});

test('it rings in its own zone, with what was true at that time', () => {
  add('2025-06-14T07:00:00', EVERY_DAY);
  clock.set('2025-06-14T12:00');
  setBedsideTimeZone(serialNumber, 'America/Los_Angeles');
  clock.setTimeZone('Asia/Kolkata');
  clock.setTimeZone('Europe/Berlin');
  clock.set('2025-06-15T12:00');
  expect(rangAt()).toEqual(['06-14 07:00', '06-14 16:00']);

  bedsidePower.setPluggedIn(false);
  clock.set('2025-06-16T12:00');
  bedsidePower.setPluggedIn(true);
  clock.set('2025-06-16T20:00');
  expect(rangAt()).toEqual(['06-14 07:00', '06-14 16:00', '06-16 16:00']);
});

test('an alarm that rang for its only time is off, unless the device forgets to say so', () => {
  add('2025-06-14T07:00:00');
  clock.set('2025-06-14T07:01');
  leaveOneOffsOn();
  add('2025-06-15T07:00:00');
  clock.set('2025-06-15T07:01');
  expect(device()?.alarms.map(({ status }) => status)).toEqual(['OFF', 'ON']);
});

test('the wake-up light grows until the alarm rings', () => {
  add('2025-06-14T07:00:00');
  const brightness = ['06:30', '06:50', '07:00', '07:30'].map((time) => {
    clock.set(`2025-06-14T${time}`);
    const current = device();
    return current && lampAt(current, clock.now());
  });
  expect(brightness).toEqual([0, 50, 100, 0]);
});

test('the sunset light fades after a press of the small button, and a second one ends it', () => {
  const { bedside } = simulatedPhone;
  const brightness = [0, 15, 20, 60].map((minutes) => {
    clock.set(Date.parse('2025-06-13T20:00Z') + minutes * 60_000);
    if (minutes !== 15) bedside.pressSmallButton();
    return bedside.lamp();
  });
  expect(brightness).toEqual([100, 50, 0, 100]);
});

test('a device that leaves the account takes its alarms with it', () => {
  add('2025-06-14T07:00:00');
  devices.remove();
  expect(device()).toBeUndefined();
  devices.add();
  expect(device()?.alarms).toEqual([]);
});
