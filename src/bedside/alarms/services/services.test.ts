/*
 * Runs the service clients against a simulated phone and cloud, from the lazy clients down to the
 * requests they send. Tests look at three things: the values that callers get, the last request
 * that a service received, and the state of the simulated device. Failures are provoked by
 * unplugging or removing the device, or by making a service refuse or fall silent, and the tests
 * then check which error and code arrive.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { registrations } from '#bedside/alarm-state';
import type { DeviceSettingValues } from '#bedside/contract';
import { Authentication } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { Endpoint } from '../model/Endpoint';
import { OrvelSettingsApiError, WakeLightSettingsApiError } from './errors';
import { servicesOf } from './index';

const { bedside, devices, metrics } = simulatedPhone;
/**
 * The clients are taken once for the whole file. They outlive the reset before each test, so no
 * test may rely on a freshly loaded client.
 */
const {
  notificationsApi,
  devicesApi,
  wakeLightSettingsApi,
  orvelSettingsApi,
  alarmDefaultPersonApi,
  smartLightsApi,
} = servicesOf(registrations.deviceIntegration);

let device: Endpoint;
/**
 * The device type and serial number in the order that most clients expect, ready to be spread into
 * a call.
 */
let both: [Endpoint['deviceType'], Endpoint['deviceSerialNumber']];

// The device has to be added after the reset, and `both` is derived from it, so tests must read
// these variables while they run and not while they are being defined.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  device = Endpoint.of(devices.add());
  both = [device.deviceType, device.deviceSerialNumber];
});

/**
 * Gives the newest request, or undefined if there was none. Callers that parse its body fall back
 * to an empty text, which `JSON.parse` rejects, so a request that was never sent fails the test.
 */
const lastRequestTo = (service: 'bedsideLighting' | 'sayra') =>
  simulatedCloud.service(service).requests().at(-1);

test('tones come with their samples, and the device names its own', async () => {
  // The tone functions take the serial number first, so `both` can't be used here.
  const ofDevice = [device.deviceSerialNumber, device.deviceType] as const;
  const tones = await notificationsApi.getAvailableTones(...ofDevice);
  expect(tones).toHaveLength(5);
  expect(lastRequestTo('sayra')?.url).toContain('softwareVersion=0');
  expect(tones).toContainEqual(await notificationsApi.getDefaultTone(...ofDevice));
});

test('the assistant’s devices tell what they are', async () => {
  // `arrayContaining` allows further devices and any order; only these two traits have to occur.
  expect(await devicesApi.getSayraDevicesForCurrentUser()).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ deviceFamily: 'VOX' }),
      expect.objectContaining({ capabilities: ['MULTI_WAKEWORDS_SUPPORTED'] }),
    ]),
  );
});

describe('lights', () => {
  test('are read as they were written, and the sunset light is never on by default', async () => {
    const wakeLight = {
      wakeLightToggle: false,
      wakeLightConfiguration: { brightness: 80, duration: 30 },
    };
    await wakeLightSettingsApi.updateWakeLightSettings(...both, wakeLight);
    // The body is compared as a whole, so a field that is added to or lost from the request shows
    // up here. The number 80 has to leave as text, and 30 minutes as `PT30M`.
    expect(JSON.parse(lastRequestTo('bedsideLighting')?.body ?? '')).toEqual({
      lightingPreferences: {
        workflowType: 'WAKE_UP_ALARM',
        defaultEnablement: 'DISABLED',
        duration: 'PT30M',
        startBrightness: null,
        endBrightness: '80',
      },
    });
    expect(await wakeLightSettingsApi.getWakeLightSettings(...both)).toEqual(wakeLight);

    const sunset = { sunsetLightConfiguration: { brightness: 100, duration: 30 } };
    await wakeLightSettingsApi.updateSunsetLightSettings(...both, sunset);
    expect(JSON.parse(lastRequestTo('bedsideLighting')?.body ?? '')).toEqual({
      lightingPreferences: {
        workflowType: 'SLEEP_TIMER',
        defaultEnablement: 'DISABLED',
        duration: 'PT30M',
        startBrightness: '100',
        endBrightness: '1',
      },
    });
    // The sunset light is read back without its toggle, since the request sends `DISABLED`
    // whatever the settings are.
    expect(await wakeLightSettingsApi.getSunsetLightSettings(...both)).toEqual(sunset);
  });

  // The rows go from a full answer to none. The second has the brightness as text and no
  // enablement, which reads as off. In the last two nothing usable is left, so the defaults of 100
  // percent and 20 minutes appear.
  test.each([
    [{ defaultEnablement: 'ENABLED', duration: 'PT5M', endBrightness: 80 }, true, 80, 5],
    [{ defaultEnablement: null, duration: 'PT5M', endBrightness: '80' }, false, 80, 5],
    [{ duration: null }, false, 100, 20],
    [null, false, 100, 20],
  ])('told as %o are read', async (preferences, wakeLightToggle, brightness, duration) => {
    const answers = vi.spyOn(simulatedCloud, 'handle');
    // Each call builds a new `Response`, because a body can be read only once.
    answers.mockImplementation(async () => Response.json({ preferences }));
    expect(await wakeLightSettingsApi.getWakeLightSettings(...both)).toEqual({
      wakeLightToggle,
      wakeLightConfiguration: { brightness, duration },
    });
    answers.mockRestore();
  });

  test('get their endpoint once the device has registered it', async () => {
    expect(await smartLightsApi.getEndpointId(device.deviceSerialNumber)).toBeUndefined();
    // The endpoint is missing before this jump and present after it: the simulated device needs
    // some time to register its light.
    simulatedPhone.clock.jump(2000);
    const id = (await smartLightsApi.getEndpointId(device.deviceSerialNumber)) ?? '';

    const endpoints = [{ type: 'CHR_ENTITY_ID_V2' as const, id }];
    expect(await wakeLightSettingsApi.updateWakeLightEndpoints(...both, endpoints)).toMatchObject({
      endpoints,
    });
  });

  test('tell why they can’t be changed', async () => {
    bedside.unplug();
    // The rejection is turned into a value, so that both its class and its code can be checked.
    const failure = await smartLightsApi.previewBrightness(...both, 50).catch((error) => error);
    expect(failure).toBeInstanceOf(WakeLightSettingsApiError);
    expect(failure).toMatchObject({ responseErrorType: 'BAD_REQUEST' });
  });
});

describe('settings', () => {
  test('are read as they were written', async () => {
    await orvelSettingsApi.updateSetting(...both, 40, 'Alerts.volume');
    expect(await orvelSettingsApi.getSetting(...both, 'Alerts.volume')).toBe(40);
    expect(bedside.settings()).toMatchObject({
      'Alerts.volume': 40,
    } satisfies Partial<DeviceSettingValues>);
  });

  test('tell why they can’t be changed, and the failure is counted once', async () => {
    bedside.unplug();
    const failure = await orvelSettingsApi
      .updateSetting(...both, 40, 'Alerts.volume')
      .catch((error: unknown) => error);
    expect(failure).toBeInstanceOf(OrvelSettingsApiError);
    expect(failure).toMatchObject({ responseErrorType: 'DEVICE_UNREACHABLE' });
    // One failed call must leave a single 0. If two layers both counted it, the list would be `[0,
    // 0]`.
    expect(metrics.values('updateSetting', 'SuccessRate')).toEqual([0]);
  });
});

// The answer's body varies, but the change itself goes through. The test therefore looks at the
// device's state, and a client that rejected over the body would fail it.
test.each(['left out', 'null', 'unknown'] as const)(
  'what was saved counts as saved, though the answer’s body is %s',
  async (form) => {
    unpromised.set(form);
    await orvelSettingsApi.updateSetting(...both, 40, 'Alerts.volume');
    await wakeLightSettingsApi.updateSunsetLightSettings(...both, {
      sunsetLightConfiguration: { brightness: 40, duration: 10 },
    });
    expect(bedside.settings()['Alerts.volume']).toBe(40);
    // The brightness is stored as the text that the mapper wrote, not as the number 40.
    expect(bedside.lights().SLEEP_TIMER.startBrightness).toBe('40');
  },
);

test('the smart alarm follows the current person', async () => {
  expect(await alarmDefaultPersonApi.getAlarmDefaultPerson(...both)).toBeUndefined();
  await alarmDefaultPersonApi.updateAlarmDefaultPerson(...both);
  expect(await alarmDefaultPersonApi.getAlarmDefaultPerson(...both)).toBe(
    await Authentication.getCurrentPersonId(),
  );

  // With the device gone the service refuses, which shows that the code survives the way from the
  // GraphQL error to the client's own error.
  devices.remove();
  await expect(alarmDefaultPersonApi.updateAlarmDefaultPerson(...both)).rejects.toMatchObject({
    name: 'AlarmDefaultPersonApiError',
    errorMessageCode: 'NOT_FOUND',
  });
});

// The serial number contains characters that separate the parts of an address. Encoded, they have
// to stay inside one path segment or one query value.
test('a serial number can’t change an address', async () => {
  const odd = new Endpoint('x/../../admin?y=', device.deviceType);
  await expect(
    orvelSettingsApi.getSetting(odd.deviceType, odd.deviceSerialNumber, 'Alerts.volume'),
  ).rejects.toBeInstanceOf(OrvelSettingsApiError);
  // If no request was sent, the empty address makes `new URL` throw, so the test can't pass by
  // accident.
  const { url = '' } = simulatedCloud.service('bedsideSettings').requests().at(-1) ?? {};
  expect(new URL(url).pathname).toContain(encodeURIComponent(odd.deviceSerialNumber));

  // Whether this call succeeds doesn't matter here; only the address it asked for is checked.
  await notificationsApi
    .getAvailableTones(odd.deviceSerialNumber, odd.deviceType)
    .catch(() => undefined);
  expect(lastRequestTo('sayra')?.url).toContain('x%2F..%2F..%2Fadmin%3Fy%3D&deviceType=');
});

test('a refused token is replaced, and a silent service is given up after 30 seconds', async () => {
  const service = simulatedCloud.service('bedsideSettings');
  // One refusal with status 403 is set up, yet the read below succeeds, so the client must have
  // asked again.
  service.refuse(403, 1);
  expect(await orvelSettingsApi.getSetting(...both, 'System.timeZone')).toBe('Europe/Berlin');

  // Only the timeout functions are faked, so the dates and the other timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  service.silence();
  const outcome = vi.fn();
  // The handler is attached before the time moves on, so the later rejection is never unhandled.
  void orvelSettingsApi.getSetting(...both, 'System.timeZone').catch(outcome);
  // The two steps enclose the limit: nothing has happened after 29 seconds, and the call has been
  // given up by 31.
  await vi.advanceTimersByTimeAsync(29_000);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ name: 'TimeoutError' }));
});
