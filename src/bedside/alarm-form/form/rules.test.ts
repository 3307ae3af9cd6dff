import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { extendAlarmTriggerWithTimeAndDate } from '#bedside/alarms';
import type { AlarmRecord, AlarmRecurrence } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import {
  mapAlarmFormInputToAlarmConfiguration,
  toDraft,
  toFormInput,
  type AlarmFormInput,
} from './AlarmFormInput';
import { daysOf, switchDay } from './repeatDays';
import { mergeValidationErrors, validateInitialInput } from './validation';

beforeEach(() => simulatedPhone.clock.set('2025-06-13T15:00'));

const PAST = 'alarms_validation_error_must_be_in_the_future_and_non_recurring';
const FAR = 'alarms_validation_error_must_be_within_a_year_and_non_recurring';
const SILENT = 'alarms_validation_error_should_have_sound_or_light';

const daily: AlarmRecurrence = { freq: 'DAILY' };

test.each<[string, Partial<AlarmFormInput>, string[]]>([
  ['2025-06-13T15:01', {}, []],
  ['2025-06-13T14:59', {}, [PAST]],
  ['2025-06-13T14:59', { recurrence: daily }, []],
  ['2025-06-13T14:59', { light: false }, [PAST, SILENT]],
  ['2026-06-13T15:00', {}, []],
  ['2026-06-14T15:00', {}, [FAR]],
  ['2026-06-14T15:00', { recurrence: daily }, []],
])('of an alarm at %s with %o, these things are wrong: %s', (time, fields, errors) => {
  const dateTime = DateTime.fromISO(time);
  expect(validateInitialInput({ dateTime, light: true, smart: false, ...fields })).toEqual(errors);
});

test('the time is checked on the device’s clock', () => {
  const dateTime = DateTime.fromISO('2025-06-13T07:00', { zone: 'America/Los_Angeles' });
  expect(validateInitialInput({ dateTime, light: true, smart: false })).toEqual([]);
});

test('a new result takes the place of its group’s old one alone', () => {
  expect(mergeValidationErrors([PAST, SILENT, FAR], [], 'timeAndDateNonRecurring')).toEqual([
    SILENT,
  ]);
  expect(mergeValidationErrors([PAST, SILENT], [PAST, FAR], 'timeAndDateNonRecurring')).toEqual([
    PAST,
    SILENT,
    FAR,
  ]);
});

test('a daily alarm has all days marked, and an interval outlasts a change of days', () => {
  expect(daysOf(daily)).toHaveLength(7);
  const withoutSunday = switchDay(daily, 'SU');
  expect(withoutSunday?.byDay).toEqual(['MO', 'TU', 'WE', 'TH', 'FR', 'SA']);
  expect(switchDay(withoutSunday, 'SU')).toEqual({ freq: 'DAILY', interval: 1 });
  expect(switchDay({ freq: 'WEEKLY', byDay: ['MO'], interval: 2 }, 'FR')).toEqual({
    freq: 'WEEKLY',
    byDay: ['MO', 'FR'],
    interval: 2,
  });
  expect(switchDay({ freq: 'WEEKLY', byDay: ['MO'] }, 'MO')).toBeUndefined();
});

const record = (trigger: Partial<AlarmRecord['trigger']>): AlarmRecord => ({
  alarmToken: 'alarm',
  status: 'ON',
  createdTime: '2025-01-01T12:00:00Z',
  endpointIds: [],
  assets: [{ assetId: 'station-7', displayName: 'Morning Jazz', type: 'MUSIC' }],
  extensions: [{ name: 'SNOOZE', enablement: 'ENABLED' }],
  trigger: {
    scheduledTime: '2025-06-20T07:00:00',
    date: '2025-06-20',
    timeOfDay: '07:00:00',
    timeZoneId: 'Europe/Berlin',
    ...trigger,
  },
});

test.each<[string, Partial<AlarmRecord['trigger']>, string]>([
  ['an unknown frequency', { recurrence: { freq: 'MONTHLY' } }, '2025-06-20T07:00:00'],
  ['what has rung this morning', { date: '2025-06-13', recurrence: daily }, '2025-06-14T07:00:00'],
  ['a one-off that has rung', { date: '2025-06-13' }, '2025-06-14T07:00:00'],
])('%s is sent with its next ringing, and else as it came', (_, trigger, scheduledTime) => {
  const stored = record(trigger);
  const draft = toDraft(extendAlarmTriggerWithTimeAndDate(stored));
  expect(mapAlarmFormInputToAlarmConfiguration(toFormInput(draft), draft)).toEqual({
    assets: stored.assets,
    // Both extensions are sent, though the service's answer had neither.
    extensions: [
      { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
      { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' },
      ...stored.extensions,
    ],
    trigger: { scheduledTime, ...(trigger.recurrence && { recurrence: trigger.recurrence }) },
  });
});
