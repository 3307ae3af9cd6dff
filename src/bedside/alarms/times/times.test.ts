/*
 * Checks the calculations with alarm times against a simulated clock that stands at 8:00 on 25
 * March 2026 unless a test moves it. Alarms are built by `anAlarm`, and go through the functions
 * that find the next ringing, build what is sent, look for conflicts, and apply what a person
 * picks. The phone is in Berlin, and Los Angeles serves as a device's zone elsewhere, so a
 * calculation in the wrong zone gives a wrong hour or day. Many cases sit one minute either side
 * of a limit, or in a night when the clocks change.
 */
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import type { AlarmRecurrence } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import {
  alarmRecurrenceToString,
  getConflictingAlarms,
  getConflictingAlarmsForConfig,
  getNextRinging,
  isAlarmOn,
  mapDateTimeToNextAlarmString,
  moveToPickedDay,
  moveToPickedTime,
  rectifySelectedAlarmDateBasedOnUpdatedTime,
  scheduleOf,
  toConfiguration,
  toPickerDate,
  toTrigger,
  withExtension,
  type DeviceAlarm,
} from '..';
import { anAlarm } from '../alarms.fixtures';
import { getDeviceTimeZone } from './deviceZone';

const { clock, platform } = simulatedPhone;

const BERLIN = 'Europe/Berlin';
const LOS_ANGELES = 'America/Los_Angeles';

const daily: AlarmRecurrence = { freq: 'DAILY', interval: 1 };
const weekly = (...byDay: string[]): AlarmRecurrence => ({ freq: 'WEEKLY', byDay, interval: 1 });
const weekdays = weekly('MO', 'TU', 'WE', 'TH', 'FR');

/**
 * Undefined passes through, so a case that expects undefined has no next ringing.
 */
const nextOf = (alarm: DeviceAlarm) =>
  getNextRinging(scheduleOf(alarm))?.toFormat('ccc yyyy-MM-dd HH:mm');

// It is a Wednesday, and the week before the clocks change in Berlin.
beforeEach(() => clock.set('2026-03-25T08:00'));

describe('the next ringing', () => {
  // The time of a repeating alarm is also its first day, from which weeks are counted. With an
  // interval of 2, a start on 16 March gives 16 and 30 March, while a start on 23 March skips the
  // 30th and gives 6 April.
  test.each([
    ['a one-off of today', '2026-03-25T08:01', undefined, 'Wed 2026-03-25 08:01'],
    ['a one-off that has rung', '2026-03-25T07:59', undefined, undefined],
    ['daily, later today', '2026-03-01T08:01', daily, 'Wed 2026-03-25 08:01'],
    ['daily, gone for today', '2026-03-01T07:59', daily, 'Thu 2026-03-26 07:59'],
    ['Mondays and Wednesdays', '2026-03-02T07:00', weekly('MO', 'WE'), 'Mon 2026-03-30 07:00'],
    ['on no day', '2026-03-02T07:00', weekly(), undefined],
    ['a first day to come', '2026-04-01T07:00', daily, 'Wed 2026-04-01 07:00'],
    [
      'every other week',
      '2026-03-16T07:00',
      { ...weekly('MO'), interval: 2 },
      'Mon 2026-03-30 07:00',
    ],
    [
      'every other week, the next one',
      '2026-03-23T07:00',
      { ...weekly('MO'), interval: 2 },
      'Mon 2026-04-06 07:00',
    ],
    ['an unknown frequency', '2026-03-02T07:00', { freq: 'MONTHLY' }, undefined],
  ])('%s', (_, time, recurrence, next) => {
    expect(nextOf(anAlarm({ time, recurrence }))).toBe(next);
  });

  // From 20:00 to 7:00 the clock shows 11 hours, but 10 pass in spring and 12 in autumn. Adding 24
  // hours to the last ringing would miss 7:00.
  test.each([
    ['forward', '2026-03-28T20:00', 'Sun 2026-03-29 07:00', 11 - 1],
    ['back', '2026-10-24T20:00', 'Sun 2026-10-25 07:00', 11 + 1],
  ])('stays at 7:00 when the clocks go %s', (_, now, next, hours) => {
    clock.set(now);
    const alarm = anAlarm({ time: '2026-03-01T07:00', recurrence: daily });
    expect(nextOf(alarm)).toBe(next);
    expect(getNextRinging(scheduleOf(alarm))?.diffNow('hours').hours).toBeCloseTo(hours, 1);
  });

  test("counts on the device's clock, wherever the phone is", () => {
    // It's midnight at the device, and 8:00 at the phone.
    const alarm = anAlarm({ time: '2026-03-25T07:00', zone: LOS_ANGELES });
    // In Berlin, 7:00 has been gone for an hour. Only the offset of Los Angeles leaves this
    // one-off still to come.
    expect(alarm.trigger.timeAndDateInTZ.toISO()).toBe('2026-03-25T07:00:00.000-07:00');
    expect(nextOf(alarm)).toBe('Wed 2026-03-25 07:00');
  });

  // Luxon accepts "local" as a zone, and would then count on the phone's clock without an error.
  test.each([
    ['zone', { zone: 'Mars/Olympus' }],
    ['zone that is only the phone', { zone: 'local' }],
    ['date', { time: 'someday' }],
  ])('an unknown %s is none, and the alarm stays on', (_, fields) => {
    const alarm = anAlarm({ recurrence: daily, ...fields });
    expect(nextOf(alarm)).toBeUndefined();
    expect(isAlarmOn(alarm)).toBe(true);
  });
});

test('a one-off whose time has gone is off, though nobody has said so', () => {
  expect(isAlarmOn(anAlarm({ time: '2026-03-25T07:59' }))).toBe(false);
  expect(isAlarmOn(anAlarm({ time: '2026-03-25T08:01' }))).toBe(true);
  expect(isAlarmOn(anAlarm({ time: '2026-03-25T08:01', status: 'OFF' }))).toBe(false);
  // The first day of a repeating alarm may be long past, so it must not be judged like a one-off.
  expect(isAlarmOn(anAlarm({ time: '2026-03-01T07:59', recurrence: daily }))).toBe(true);
});

describe('what is sent', () => {
  test('a repeating alarm names its next ringing, not the day on which it was set', () => {
    clock.set('2026-03-27T20:00');
    const dateTime = DateTime.fromISO('2026-03-27T07:00:31', { zone: BERLIN });
    // It is Friday evening, so 7:00 on Friday has gone and the weekend is skipped, which leaves
    // Monday the 30th. The 31 seconds are dropped.
    expect(toTrigger({ dateTime, recurrence: weekdays }).scheduledTime).toBe('2026-03-30T07:00:00');
    expect(toTrigger({ dateTime: dateTime.plus({ days: 1 }) })).toEqual({
      scheduledTime: '2026-03-28T07:00:00',
    });
  });

  test('repeating on no day means once, at the next such time', () => {
    const dateTime = DateTime.fromISO('2026-01-05T07:00', { zone: BERLIN });
    // Today's 7:00 went an hour ago, so it is tomorrow's. The empty recurrence is left out.
    expect(toTrigger({ dateTime, recurrence: weekly() })).toEqual({
      scheduledTime: '2026-03-26T07:00:00',
    });
  });

  test('a daily 2:30 that began in the night without a 2:30 stays at 2:30', () => {
    clock.set('2026-03-28T20:00');
    const alarm = anAlarm({ time: '2026-03-29T02:30', recurrence: daily });

    // Berlin's clocks go from 2:00 to 3:00 that night, and Luxon turns 2:30 into 3:30. If that
    // result were kept, the alarm would be sent with 3:30 on every later day.
    expect(alarm.trigger.timeAndDateInTZ.toFormat('HH:mm')).toBe('02:30');
    expect(toConfiguration(alarm).trigger.scheduledTime).toBe('2026-03-29T02:30:00');
    clock.set('2026-03-30T20:00');
    expect(toConfiguration(alarm).trigger.scheduledTime).toBe('2026-03-31T02:30:00');
  });

  test('what the application does not know goes back as it came', () => {
    const music = { assetId: 'song', type: 'MUSIC', displayName: 'Morning', service: 'Radio' };
    const recurrence = { freq: 'MONTHLY', byMonthDay: 3 };
    const alarm = anAlarm({ time: '2026-03-03T07:00', recurrence, assets: [music] });
    // No next ringing can be calculated for "MONTHLY", so the scheduled time stays at 3 March
    // although that day has gone.
    const trigger = { scheduledTime: '2026-03-03T07:00:00', recurrence };
    expect(toConfiguration(alarm)).toMatchObject({ assets: [music], trigger });
  });

  test('a switched extension takes its place among the others', () => {
    const unknown = { name: 'SCENT', enablement: 'ENABLED' };
    const light = { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' };
    const alarm = anAlarm({ extensions: [unknown, light] });
    // Known extensions come first, in the order of `ExtensionName`, and unknown ones follow. The
    // switched one wasn't in the list before, so it is added.
    expect(withExtension(alarm, 'SLEEP_TRACKING', 'DISABLED').extensions).toEqual([
      { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
      light,
      unknown,
    ]);
  });
});

describe('a conflict', () => {
  const monday = anAlarm({ alarmToken: 'monday', time: '2026-03-30T07:00' });
  const everyDay = anAlarm({ alarmToken: 'daily', time: '2026-03-02T07:00', recurrence: daily });
  const weekend = anAlarm({
    alarmToken: 'weekend',
    time: '2026-03-07T07:00',
    recurrence: weekly('SA', 'SU'),
  });
  const evenWeeks = anAlarm({
    alarmToken: 'even',
    time: '2026-03-16T07:00',
    recurrence: { ...weekly('MO'), interval: 2 },
  });
  // Shares its weekday and time with `evenWeeks`, but never its week: 23 March and 6 April against
  // 16 and 30 March.
  const oddWeeks = anAlarm({
    alarmToken: 'odd',
    time: '2026-03-23T07:00',
    recurrence: { ...weekly('MO'), interval: 2 },
  });
  const off = anAlarm({ alarmToken: 'off', time: '2026-03-30T07:00', status: 'OFF' });
  const rung = anAlarm({ alarmToken: 'rung', time: '2026-03-23T07:00' });
  const later = anAlarm({ alarmToken: 'later', time: '2026-03-30T07:01' });
  const all = [monday, everyDay, weekend, evenWeeks, oddWeeks, off, rung, later];

  // `off` and `rung` are in nobody's way, since neither will ring. `later` differs from the others
  // by a single minute, which is enough.
  test.each([
    [monday, ['daily', 'even']],
    [weekend, ['daily']],
    [oddWeeks, ['daily']],
    [later, []],
  ])('is one minute of one day: $alarmToken', (alarm, tokens) => {
    expect(getConflictingAlarms(alarm, all).map(({ alarmToken }) => alarmToken)).toEqual(tokens);
  });

  test('an edited alarm is not in its own way, but in another’s though it was off', () => {
    const configuration = toConfiguration(monday);
    // A configuration has no token, so an alarm can only be left out of its own conflicts if it is
    // passed as the edited one.
    expect(getConflictingAlarmsForConfig(configuration, [monday])).toEqual([monday]);
    expect(getConflictingAlarmsForConfig(configuration, [monday], monday)).toEqual([]);
    expect(getConflictingAlarmsForConfig(configuration, [monday], off)).toEqual([monday]);
  });
});

describe("the device's zone", () => {
  const inZone = (timeZoneId: string) => ({
    alarmPreferences: {
      timeZoneId,
      smartAlarmToggle: false,
      wakeLightToggle: true,
      alarmVolume: 70,
    },
  });
  const there = anAlarm({ zone: LOS_ANGELES });

  // In the second case, the setting and the first alarm both have unusable zones, so the search
  // goes on to the second alarm.
  test.each([
    [LOS_ANGELES, inZone(LOS_ANGELES), []],
    [LOS_ANGELES, inZone('local'), [anAlarm({ zone: 'Mars/Olympus' }), there]],
    [BERLIN, undefined, undefined],
  ])('is %s', (zone, settings, alarms) => {
    expect(getDeviceTimeZone(settings, alarms)).toBe(zone);
  });

  test.each(['android', 'ios'] as const)('a day picked on %s is that day over there', (system) => {
    platform.set(system);
    // At this time, it is already Thursday in Berlin.
    const evening = DateTime.fromISO('2026-03-25T23:30', { zone: LOS_ANGELES });
    // 23:30 on 29 March in Los Angeles is already the 30th in Berlin and in UTC. The picker must
    // therefore get the calendar day, not the moment.
    const picked = toPickerDate(evening.plus({ days: 4 }));
    expect(moveToPickedDay(evening, picked).toISO()).toBe('2026-03-29T23:30:00.000-07:00');
  });

  test('a day picked after a flight is that day, too', () => {
    clock.setTimeZone('Asia/Tokyo');
    const evening = DateTime.fromISO('2026-03-25T23:30', { zone: LOS_ANGELES });
    // Midnight in Tokyo is still 28 March in Berlin and in UTC, so the phone's zone has to be read
    // at the time of the call.
    const picked = DateTime.local(2026, 3, 29).toJSDate();
    expect(moveToPickedDay(evening, picked).day).toBe(29);
  });

  test('a picked time keeps its hour in the night that skips it, if it comes again', () => {
    const night = DateTime.fromISO('2026-03-29T07:00', { zone: BERLIN });
    const picked = { hour: 2, minute: 30 };
    // The result lies on 28 March, the day before, which has a 2:30. A one-off can't change its
    // day, so it takes the 3:30 that Luxon gives.
    expect(moveToPickedTime(night, picked, true).toFormat('HH:mm')).toBe('02:30');
    expect(moveToPickedTime(night, picked, false).toFormat('dd HH:mm')).toBe('29 03:30');
  });
});

// A time equal to the present one counts as gone: today's 8:00 moves to tomorrow, and tomorrow's
// 8:00 stays. Days after tomorrow were chosen on purpose and aren't touched.
test.each([
  ['today, gone', '2026-03-25T07:59', '2026-03-26T07:59'],
  ['today, now', '2026-03-25T08:00', '2026-03-26T08:00'],
  ['tomorrow, within a day', '2026-03-26T08:01', '2026-03-25T08:01'],
  ['tomorrow, in a day', '2026-03-26T08:00', '2026-03-26T08:00'],
  ['in three days', '2026-03-28T07:00', '2026-03-28T07:00'],
])('a one-off of %s stays within 24 hours', (_, selected, expected) => {
  clock.set('2026-03-25T08:00:00');
  const rectified = rectifySelectedAlarmDateBasedOnUpdatedTime(
    DateTime.fromISO(selected, { zone: BERLIN }),
    BERLIN,
  );
  expect(rectified.toFormat("yyyy-MM-dd'T'HH:mm")).toBe(expected);
});

// Up to exactly one day ahead, the time alone is clear. The weekday serves until the end of 31
// March, because 1 April is a Wednesday again, like today, and needs its date.
test.each([
  ['2026-03-26T08:00', 'Next alarm: 8:00 AM'],
  ['2026-03-26T08:01', 'Next alarm: Thu, 8:01 AM'],
  ['2026-03-31T23:59', 'Next alarm: Tue, 11:59 PM'],
  ['2026-04-01T00:00', 'Next alarm: Apr 1, 12:00 AM'],
])('%s is told in the words of today', (time, line) => {
  // The time is written in the phone's zone.
  const there = DateTime.fromISO(time).setZone(LOS_ANGELES);
  expect(mapDateTimeToNextAlarmString(there)).toBe(line);
  expect(mapDateTimeToNextAlarmString(there, true)).toBe(line.toUpperCase());
});

// The order of the codes doesn't matter: groups are compared as sets, and single days are listed
// from Monday on. All seven days in a weekly alarm are listed too, and don't become "Every Day".
test.each([
  [undefined, ''],
  [{ freq: 'MONTHLY' }, ''],
  [daily, 'Every Day'],
  [weekly('SU', 'SA'), 'Weekends'],
  [weekly('FR', 'MO', 'WE', 'TU', 'TH'), 'Weekdays'],
  [weekly('SA', 'MO', 'WE'), 'Mon, Wed, Sat'],
  [{ ...weekly('MO'), interval: 2 }, 'Mon, every 2 weeks'],
  [weekly('MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'), 'Mon, Tue, Wed, Thu, Fri, Sat, Sun'],
])('%o reads "%s"', (recurrence, text) => {
  expect(alarmRecurrenceToString(recurrence)).toBe(text);
});
