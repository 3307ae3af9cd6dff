/*
 * Sends requests to the alarm service through the phone's native fetch, as a signed-in person with
 * one freshly added device. `ask` turns a route name into method, path and headers and hands back
 * the parsed body whatever the status, so refusals are recognised by their `errorMessageCode`. The
 * tests cover the refusals of new alarms, the limits that come from the device's condition, and
 * how switching alarms off and on affects conflicts.
 */
import { beforeEach, describe, expect, test } from 'vitest';

import { NativeAuthentication, nativeFetch } from '#native';
import { setBedsideTimeZone, type AlarmConfiguration, type AlarmRecord } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { simulatedSettings } from '../../simulatedSettings';
import type { AlarmErrorCode } from './alarmRules';
import { simulatedBedsideAlarms } from './bedsideAlarms';

const { devices } = simulatedPhone;

const TONE = { assetId: 'system_alerts_sleep_alarm_01', type: 'TONE', displayName: 'Daybreak' };
const WEEKDAYS = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'], interval: 1 };

let serialNumber = '';
let endpointId = '';

/**
 * Carries both extensions because the service's body check demands both names before any alarm
 * rule runs.
 */
const alarmAt = (
  scheduledTime: string,
  recurrence?: AlarmConfiguration['trigger']['recurrence'],
): AlarmConfiguration => ({
  assets: [TONE],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' },
  ],
  trigger: { scheduledTime, recurrence },
});

/**
 * Every path builder is called with the alarm token; those that need none ignore it.
 */
const ROUTES = {
  getAlarms: ['GET', () => `endpoints/${encodeURIComponent(endpointId)}/alarms`],
  createAlarm: ['POST', () => 'alarms'],
  updateAlarmConfiguration: ['PUT', (token: string) => `alarms/${token}/configuration`],
  updateAlarmStatus: ['PUT', (token: string) => `alarms/${token}/status`],
  deleteAlarm: ['DELETE', (token: string) => `alarms/${token}`],
} as const;

async function ask(route: keyof typeof ROUTES, alarmToken = '', body?: object) {
  const [method, toPath] = ROUTES[route];
  const response = await nativeFetch(
    `https://${simulatedSettings.bedsideAlarmsHost}/v1/${toPath(alarmToken)}`,
    {
      method,
      headers: {
        authorization: `Bearer ${await NativeAuthentication.getAccessToken()}`,
        'x-person-id': 'person-maya',
      },
      body: body && JSON.stringify(body),
    },
  );
  const text = await response.text();
  // An answer without a body becomes undefined, since JSON.parse would throw on an empty string.
  return text ? JSON.parse(text) : undefined;
}

/**
 * The configuration is spread last, so a test case can replace the endpoint with its own.
 */
const create = (configuration: object): Promise<AlarmRecord> =>
  ask('createAlarm', '', { endpointId, ...configuration });
const refusal = (errorMessageCode: AlarmErrorCode) => expect.objectContaining({ errorMessageCode });
const statuses = async () => (await ask('getAlarms')).alarms.map((one: AlarmRecord) => one.status);

// It is Friday, 13 June 2025, 15:00.
beforeEach(() => {
  // The reset has to come first, or it would undo the device that is added next.
  simulatedPhone.reset({ signedIn: true });
  const device = devices.add();
  serialNumber = device.identifier;
  endpointId = `${device.identifier}@${device.namespace}`;
});

describe('an alarm is refused', () => {
  // 07:00 on 13 June is already over, even for a repeating alarm, and 14 June 2026 is more than a
  // year away. An offset such as +02:00 doesn't fit the expected format. "bedside" lacks the @,
  // while "somebody@else's" is well formed but names no device of the account.
  test.each<[AlarmErrorCode, object]>([
    ['TRIGGER_SCHEDULED_TIME_IN_PAST', alarmAt('2025-06-13T07:00:00', WEEKDAYS)],
    ['TRIGGER_SCHEDULED_TIME_OUT_OF_RANGE', alarmAt('2026-06-14T07:00:00')],
    ['TRIGGER_SCHEDULED_TIME_CONFLICT', alarmAt('2025-06-18T08:00:00')],
    ['INVALID_TRIGGER_SCHEDULED_TIME_FORMAT', alarmAt('2025-06-14T07:00:00+02:00')],
    ['INVALID_TRIGGER_RECURRENCE', alarmAt('2025-06-14T07:00:00', { freq: 'WEEKLY', byDay: [] })],
    ['UNSUPPORTED_TRIGGER_RECURRENCE', alarmAt('2025-06-14T07:00:00', { freq: 'YEARLY' })],
    ['INVALID_ENDPOINT_ID_FORMAT', { ...alarmAt('2025-06-14T07:00:00'), endpointId: 'bedside' }],
    ['UNAUTHORIZED', { ...alarmAt('2025-06-14T07:00:00'), endpointId: "somebody@else's" }],
    [
      'INVALID_ASSET_TYPE',
      { ...alarmAt('2025-06-14T07:00:00'), assets: [{ ...TONE, type: 'MUSIC' }] },
    ],
  ])('as %s', async (code, configuration) => {
    // Takes 08:00 on weekdays from Monday, 16 June. The single alarm for Wednesday, 18 June, 08:00
    // meets it; the other cases are refused before conflicts are looked at.
    await create(alarmAt('2025-06-16T08:00:00', WEEKDAYS));
    expect(await create(configuration)).toEqual(refusal(code));
  });

  test('while there are too many, the device is away, or it knows no zone', async () => {
    simulatedBedsideAlarms.setMost(1);
    const { alarmToken } = await create(alarmAt('2025-06-14T07:00:00'));
    expect(await create(alarmAt('2025-06-14T08:00:00'))).toEqual(refusal('MAX_ALERTS_EXCEEDED'));

    devices.setReachability('UNREACHABLE');
    expect(await ask('updateAlarmStatus', alarmToken, { status: 'OFF' })).toEqual(
      refusal('DEVICE_NOT_REACHABLE'),
    );
    expect(await ask('deleteAlarm', alarmToken)).toEqual(refusal('DEVICE_NOT_REACHABLE'));
    // The list can be read while the device is away, and it shows that neither refused request
    // changed anything.
    expect(await statuses()).toEqual(['ON']);

    devices.setReachability('OK');
    // Without a zone argument the device has none, which is checked before the new time is.
    setBedsideTimeZone(serialNumber);
    expect(
      await ask('updateAlarmConfiguration', alarmToken, alarmAt('2025-06-14T08:00:00')),
    ).toEqual(refusal('MISSING_TIME_ZONE'));
  });
});

test('a changed configuration leaves an alarm off, and what is off is in nobody’s way', async () => {
  const { alarmToken } = await create(alarmAt('2025-06-14T07:00:00'));
  await ask('updateAlarmStatus', alarmToken, { status: 'OFF' });
  const other = await create(alarmAt('2025-06-14T07:00:00'));
  // The stored alarm is off, so its new configuration isn't compared with the other alarm at the
  // same minute, and it stays off.
  await ask('updateAlarmConfiguration', alarmToken, alarmAt('2025-06-14T07:00:00'));
  expect(await statuses()).toEqual(['OFF', 'ON']);

  expect(await ask('updateAlarmStatus', alarmToken, { status: 'ON' })).toEqual(
    refusal('TRIGGER_SCHEDULED_TIME_CONFLICT'),
  );
  // Frees 07:00, so the same request that was just refused succeeds below.
  await ask('deleteAlarm', other.alarmToken);
  expect(await ask('deleteAlarm', other.alarmToken)).toEqual(refusal('NOT_FOUND'));
  expect(await ask('updateAlarmStatus', alarmToken, { status: 'ON' })).toMatchObject({
    status: 'ON',
    trigger: { date: '2025-06-14', timeOfDay: '07:00:00', timeZoneId: 'Europe/Berlin' },
  });
});
