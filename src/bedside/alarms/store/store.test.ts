import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { AlarmConfiguration, AlarmRecurrence } from '#bedside/contract';
import { getState } from '#core/store';
import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import {
  Endpoint,
  forgetDeviceAlarms,
  getAlarmsFromStore,
  operationsOf,
  registrations,
  storePendingExtension,
  wakeLightSettingsApi,
  type DeviceAlarm,
} from '..';
import { startAlarmStore } from '../alarms.fixtures';

const { bedside, clock, devices, steps, storage } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const { deviceIntegration, orvelDeviceAlarms } = registrations;
const operations = operationsOf(deviceIntegration);

const daily: AlarmRecurrence = { freq: 'DAILY', interval: 1 };
const at = (time: string, recurrence?: AlarmRecurrence): AlarmConfiguration => ({
  assets: [{ assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' }],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' },
  ],
  trigger: { scheduledTime: time, ...(recurrence && { recurrence }) },
});

let endpoint: Endpoint;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  startAlarmStore();
  endpoint = Endpoint.of(devices.add());
});

const listAddress = `bedside-alarms.simulated.test/v1/endpoints/${encodeURIComponent(bedside.endpointId)}/alarms`;

const tell = ({ status, trigger }: Pick<DeviceAlarm, 'status' | 'trigger'>) =>
  `${trigger.timeOfDay.slice(0, 5)} ${status}`;
const shown = (
  registration: typeof deviceIntegration | typeof orvelDeviceAlarms = deviceIntegration,
) => getState()[registration.storeField]?.deviceAlarms[endpoint.endpointId]?.map(tell);
const held = () =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.timeOfDay.slice(0, 5)} ${status}`);
const first = () => {
  const [alarm] = getAlarmsFromStore(deviceIntegration, endpoint);
  if (!alarm) throw new Error('No alarm is shown.');
  return alarm;
};

describe('alarms', () => {
  test('that one registration changes show in the other, as the service has them', async () => {
    expect(shown()).toBeUndefined();
    await operations.getDeviceAlarms(endpoint);
    expect(shown()).toEqual([]);

    const { alarmToken } = await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    expect(shown(orvelDeviceAlarms)).toEqual(['07:00 ON']);

    await operations.updateDeviceAlarmStatus(endpoint, alarmToken, false);
    await operations.updateDeviceAlarmConfiguration(
      endpoint,
      alarmToken,
      at('2025-06-14T08:00:00'),
    );
    expect(shown(orvelDeviceAlarms)).toEqual(['08:00 OFF']);
    expect(held()).toEqual(['08:00 OFF']);

    await operations.deleteDeviceAlarm(endpoint, alarmToken);
    expect(shown(orvelDeviceAlarms)).toEqual([]);
  });

  test('are asked for once, however many want them', async () => {
    const before = alarmService.requests().length;
    await Promise.all([operations.getDeviceAlarms(endpoint), operations.getDeviceAlarms(endpoint)]);
    expect(alarmService.requests().length - before).toBe(1);
  });

  test('stay when a list comes that was asked for before them', async () => {
    await operations.getDeviceAlarms(endpoint);
    const list = steps.stopAfter(listAddress);
    const loading = operations.getDeviceAlarms(endpoint);
    await list.reached;
    await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    list.goOn();
    await loading;
    expect(shown()).toEqual(['07:00 ON']);
  });

  test('show what the service holds after a change that it refused', async () => {
    await operations.getDeviceAlarms(endpoint);
    const { alarmToken } = await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    bedside.assistant.deleteAlarm(alarmToken);

    await expect(
      operations.updateDeviceAlarmStatus(endpoint, alarmToken, false),
    ).rejects.toMatchObject({ errorMessageCode: 'NOT_FOUND' });
    await vi.waitFor(() => expect(shown()).toEqual([]));
  });

  test('ring when the voice assistant has last said, also if a default waits for them', async () => {
    const alarm = bedside.assistant.addAlarm(at('2025-06-14T07:00:00'));
    bedside.assistant.changeAlarm(alarm.alarmToken, { status: 'OFF' });
    const pending = { name: 'SLEEP_TRACKING', enablement: 'ENABLED' } as const;
    await storePendingExtension(endpoint, [alarm.alarmToken], pending);
    await operations.getDeviceAlarms(endpoint);
    bedside.assistant.moveAlarm(alarm, '06:15');
    await operations.updateDeviceAlarmStatus(endpoint, alarm.alarmToken, true);
    expect(held()).toEqual(['06:15 ON']);
    expect(bedside.alarms()[0]?.extensions[0]).toEqual(pending);
  });

  test("are nobody else's: neither the list, nor an answer that comes late", async () => {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    await operations.getDeviceAlarms(endpoint);

    const list = steps.stopAfter(listAddress);
    const loading = operations.getDeviceAlarms(endpoint);
    await list.reached;
    await Authentication.setCurrentPersonId('person-theo');
    list.goOn();

    await expect(loading).rejects.toBeInstanceOf(AnswerDroppedError);
    expect(shown()).toBeUndefined();
    expect(shown(orvelDeviceAlarms)).toBeUndefined();
  });

  test('leave with their device', async () => {
    await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    await operations.getDeviceAlarms(endpoint);
    await storePendingExtension(endpoint, ['alarm'], {
      name: 'SLEEP_TRACKING',
      enablement: 'ENABLED',
    });
    await forgetDeviceAlarms(endpoint);
    expect(shown()).toBeUndefined();
    await expect.poll(() => JSON.stringify(storage.entries())).not.toContain(endpoint.endpointId);
  });
});

describe('an alarm that is switched on', () => {
  test('has what waited for it, and a clean-up that fails spoils nothing', async () => {
    await operations.getDeviceAlarms(endpoint);
    const { alarmToken } = await operations.createDeviceAlarm(
      endpoint,
      at('2025-06-14T07:00:00', daily),
    );
    await operations.updateDeviceAlarmStatus(endpoint, alarmToken, false);
    await storePendingExtension(endpoint, [alarmToken], {
      name: 'SLEEP_TRACKING',
      enablement: 'ENABLED',
    });
    expect(getState().deviceIntegrationDomain?.alarmsPendingToUpdate[endpoint.endpointId]).toEqual({
      [alarmToken]: { SLEEP_TRACKING: 'ENABLED' },
    });

    steps.refuse('KeyValueStore.setItem personRecord:bedside.pendingExtensions');
    await operations.updateDeviceAlarmStatus(endpoint, alarmToken, true);

    expect(shown()).toEqual(['07:00 ON']);
    expect(bedside.alarms()[0]?.extensions[0]).toEqual({
      name: 'SLEEP_TRACKING',
      enablement: 'ENABLED',
    });
  });

  test('rings at the next such time if its own has gone', async () => {
    await operations.getDeviceAlarms(endpoint);
    await operations.createDeviceAlarm(endpoint, at('2025-06-14T07:00:00'));
    clock.set('2025-06-14T09:00');
    await operations.getDeviceAlarms(endpoint);
    expect(shown()).toEqual(['07:00 OFF']);

    await operations.updateDeviceAlarmStatus(endpoint, first().alarmToken, true);
    expect(shown()).toEqual(['07:00 ON']);
    clock.set('2025-06-15T07:01');
    expect(bedside.rang().map(({ time }) => time)).toEqual([
      '2025-06-14T07:00',
      '2025-06-15T07:00',
    ]);
  });
});

describe('device settings', () => {
  const settings = () => getState().deviceIntegrationDomain?.deviceSettings[endpoint.endpointId];

  test('that cannot be read show their defaults, marked, and the others as they are', async () => {
    simulatedCloud.service('bedsideLighting').refuse(500);
    await expect(operations.getDeviceSettingsThunk(endpoint)).rejects.toMatchObject({
      unread: { wakeLightConfiguration: true, sunsetLightConfiguration: true },
    });
    expect(settings()).toMatchObject({
      alarmPreferences: { alarmVolume: 70, wakeLightToggle: true, timeZoneId: 'Europe/Berlin' },
      wakeLightConfiguration: { brightness: 100, duration: 20 },
      unread: { wakeLightConfiguration: true, sunsetLightConfiguration: true },
    });

    simulatedCloud.service('bedsideLighting').recover();
    bedside.setTimeZone('America/Los_Angeles');
    await operations.getDeviceSettingsThunk(endpoint);
    expect(settings()?.unread).toEqual({});

    // From here on, the service's last answer stays in the store.
    simulatedCloud.service('bedsideSettings').refuse(500);
    await expect(operations.getDeviceSettingsThunk(endpoint)).rejects.toMatchObject({
      unread: { timeZoneId: true },
    });
    expect(settings()).toMatchObject({
      alarmPreferences: { timeZoneId: 'America/Los_Angeles' },
      unread: {},
    });
  });

  test('read again follow the device, and stay as they are if it can’t be asked', async () => {
    bedside.setTimeZone('America/Los_Angeles');
    await operations.getDeviceSettingsThunk(endpoint);
    simulatedCloud.service('bedsideSettings').refuse(503);
    await operations.refreshDeviceSettings(endpoint);
    expect(settings()).toMatchObject({
      alarmPreferences: { timeZoneId: 'America/Los_Angeles' },
      unread: {},
    });

    simulatedCloud.service('bedsideSettings').recover();
    bedside.setTimeZone('Europe/Berlin');
    await operations.refreshDeviceSettings(endpoint);
    expect(settings()?.alarmPreferences.timeZoneId).toBe('Europe/Berlin');
  });

  test('change once the service has accepted them', async () => {
    await operations.getDeviceSettingsThunk(endpoint);
    await operations.updateDeviceAlarmVolume(endpoint, 40);
    await operations.updateDeviceSmartAlarmToggle(endpoint, true);
    const light = { brightness: 60, duration: 10 };
    await operations.updateSunsetLightSettingsThunk(endpoint, { sunsetLightConfiguration: light });

    expect(bedside.settings()['Alerts.volume']).toBe(40);
    expect(bedside.defaultPersonId()).toBe('person-maya');
    expect(settings()).toMatchObject({
      alarmPreferences: { alarmVolume: 40, smartAlarmToggle: true },
      sunsetLightConfiguration: light,
    });

    simulatedCloud.service('bedsideSettings').refuse(503);
    await expect(operations.updateDeviceAlarmVolume(endpoint, 90)).rejects.toMatchObject({
      name: 'OrvelSettingsApiError',
    });
    expect(settings()?.alarmPreferences.alarmVolume).toBe(40);
  });

  test('of the lights keep what another phone has changed meanwhile', async () => {
    await operations.getDeviceSettingsThunk(endpoint);
    const { deviceType, deviceSerialNumber } = endpoint;
    await wakeLightSettingsApi.updateWakeLightSettings(deviceType, deviceSerialNumber, {
      wakeLightToggle: true,
      wakeLightConfiguration: { brightness: 30, duration: 45 },
    });
    await wakeLightSettingsApi.updateSunsetLightSettings(deviceType, deviceSerialNumber, {
      sunsetLightConfiguration: { brightness: 30, duration: 45 },
    });

    await Promise.all([
      operations.updateWakeLightSettingsThunk(endpoint, { wakeLightToggle: false }),
      operations.updateWakeLightSettingsThunk(endpoint, {
        wakeLightConfiguration: { duration: 5 },
      }),
      operations.updateSunsetLightSettingsThunk(endpoint, {
        sunsetLightConfiguration: { duration: 5 },
      }),
    ]);
    const light = { brightness: 30, duration: 5 };
    expect(settings()).toMatchObject({
      alarmPreferences: { wakeLightToggle: false },
      wakeLightConfiguration: light,
      sunsetLightConfiguration: light,
    });
    expect(bedside.lights()).toMatchObject({
      WAKE_UP_ALARM: { defaultEnablement: 'DISABLED', duration: 'PT5M', endBrightness: '30' },
      SLEEP_TIMER: { duration: 'PT5M', startBrightness: '30' },
    });
  });

  test('begin with the default lights on a device that has never been given any', async () => {
    const { handle } = simulatedCloud;
    const answers = vi.spyOn(simulatedCloud, 'handle');
    answers.mockImplementation(async (request) =>
      request.method === 'GET' && request.url.includes('/lighting/')
        ? Response.json({ preferences: { duration: null, startBrightness: null } })
        : handle(request),
    );
    await operations.updateWakeLightSettingsThunk(endpoint, { wakeLightToggle: true });
    await operations.updateSunsetLightSettingsThunk(endpoint, {
      sunsetLightConfiguration: { brightness: 50 },
    });
    answers.mockRestore();
    expect(bedside.lights()).toMatchObject({
      WAKE_UP_ALARM: { defaultEnablement: 'ENABLED', duration: 'PT20M', endBrightness: '100' },
      SLEEP_TIMER: { duration: 'PT30M', startBrightness: '50' },
    });
  });

  test('a change whose answer is lost shows what the device has made of it', async () => {
    await operations.getDeviceSettingsThunk(endpoint);
    simulatedCloud.service('bedsideSettings').loseAnswer(1);
    await expect(operations.updateDeviceAlarmVolume(endpoint, 40)).rejects.toBeInstanceOf(Error);
    expect(bedside.settings()['Alerts.volume']).toBe(40);
    await vi.waitFor(() => expect(settings()?.alarmPreferences.alarmVolume).toBe(40));
  });

  test('the smart alarm stays off when nobody knows whose sleep it is to follow', async () => {
    simulatedCloud.service('bedsideGraph').refuse(500);
    await expect(operations.updateDeviceSmartAlarmToggle(endpoint, true)).rejects.toBeInstanceOf(
      Error,
    );
    await operations.updateDeviceSmartAlarmToggle(endpoint, false);
    const enablement = bedside.settings()['Alerts.Alarms.SleepTracking.defaultEnablement'];
    expect(enablement).toBe('DISABLED');
  });

  test('the first alarm sets the defaults apart, and the light keeps how bright it is', async () => {
    await operations.updateWakeLightSettingsThunk(endpoint, {
      wakeLightToggle: true,
      wakeLightConfiguration: { brightness: 30, duration: 45 },
    });
    simulatedCloud.service('bedsideSettings').refuse(503);

    const applied = operations.updateDeviceDefaultSettingsWithFirstAlarmValues(
      endpoint,
      true,
      false,
    );

    await expect(applied).rejects.toMatchObject({ failures: [expect.any(Error)] });
    expect(bedside.lights().WAKE_UP_ALARM).toMatchObject({
      defaultEnablement: 'DISABLED',
      duration: 'PT45M',
      endBrightness: '30',
    });
    // Settings that were never read stay marked.
    await vi.waitFor(() =>
      expect(settings()?.unread).toEqual({
        smartAlarmToggle: true,
        alarmVolume: true,
        timeZoneId: true,
      }),
    );
  });
});
