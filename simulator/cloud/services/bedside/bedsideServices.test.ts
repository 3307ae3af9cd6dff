/*
 * Sends real requests through the native fetch to the simulated bedside services and checks both
 * the answers and the state of the simulated phone. Before each test the phone is reset, signed in
 * and given one device, so no test depends on another. Refusals come back as parsed answers
 * instead of exceptions, which lets the tests match their error fields directly.
 */
import { beforeEach, expect, test } from 'vitest';

import { NativeAuthentication, nativeFetch } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { simulatedSettings } from '../../simulatedSettings';

const { bedside, clock, devices } = simulatedPhone;
const { serialNumber } = bedside;
/**
 * Fills two path parameters at once, the device type and the serial number.
 */
const DEVICE = `D9WT2L7PXK4MQS/${serialNumber}`;

/**
 * Gives the parsed answer if there is one and the bare status if the body is empty. A removal that
 * succeeds is therefore compared with 204, a failed one with an object.
 */
async function ask(host: string, method: string, path: string, body?: object) {
  const response = await nativeFetch(`https://${host}${path}`, {
    method,
    headers: {
      authorization: `Bearer ${await NativeAuthentication.getAccountAccessToken()}`,
      Cookie: await NativeAuthentication.getCustomerMapCookies(),
    },
    body: body && JSON.stringify(body),
  });
  const text = await response.text();
  return text ? JSON.parse(text) : response.status;
}

/**
 * The workflow type stands in the path and in the body because the service refuses a pair that
 * differs.
 */
function setLight(fields: object) {
  const path = `/v1/devices/${DEVICE}/lighting/WAKE_UP_ALARM`;
  const body = { lightingPreferences: { workflowType: 'WAKE_UP_ALARM', ...fields } };
  return ask(simulatedSettings.bedsideLightingHost, 'PUT', path, body);
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  devices.add();
});

test('a setting that is written by serial number is read by account id', async () => {
  const host = simulatedSettings.bedsideSettingsHost;
  const write = (value: string) =>
    ask(host, 'PUT', `/v1/devices/${DEVICE}/settings/System.timeZone`, { settingValue: { value } });
  // The alarm has to exist before the time zone is written, so that the test can see the change
  // reach it.
  bedside.assistant.addAlarm('once');

  const written = await write('America/Denver');
  const path = `/v2/devices/device.${serialNumber}/settings/System.timeZone`;
  expect(await ask(host, 'GET', path)).toEqual(written);
  expect(bedside.alarms()[0]?.trigger.timeZoneId).toBe('America/Denver');

  // No such zone exists, so the value is refused while the device is still online. The next write
  // has a valid zone and fails only because the device is unplugged.
  expect(await write('Mars/Base')).toMatchObject({ responseErrorType: 'BAD_REQUEST' });
  bedside.unplug();
  expect(await write('Europe/Berlin')).toMatchObject({ responseErrorType: 'DEVICE_UNREACHABLE' });
  expect(bedside.timeZone()).toBe('America/Denver');
});

test('a light keeps what a change of it leaves out', async () => {
  // Only the duration is sent. The other two values come from the stored light.
  expect(await setLight({ duration: 'PT40M' })).toMatchObject({
    preferences: { duration: 'PT40M', endBrightness: '100', defaultEnablement: 'ENABLED' },
  });
  // Two hours are 120 minutes, beyond the limit of 60.
  expect(await setLight({ duration: 'PT2H' })).toMatchObject({
    responseErrorType: 'INVALID_DURATION',
  });
});

test('the lamp has an endpoint two seconds after the device has joined the account', async () => {
  const host = simulatedSettings.bedsideGraphHost;
  const query =
    'query Look($serialNumber: String!) { wakeLightEndpoint(serialNumber: $serialNumber) { id } }';
  const look = () => ask(host, 'POST', '/graphql', { query, variables: { serialNumber } });
  // Asked before the clock moves, the lamp has no endpoint yet.
  expect(await look()).toEqual({ data: { wakeLightEndpoint: null } });

  clock.jump(2000);
  const { id } = (await look()).data.wakeLightEndpoint;
  // The four parts are "chr1", "entity", "light" and the serial number in lower case.
  expect(id.split('.')).toHaveLength(4);
  const endpoints = [{ type: 'CHR_ENTITY_ID_V2', id }];
  // The lighting service accepts just the id that it derives from the serial number, so this also
  // proves that both services agree on it.
  expect(await setLight({ endpoints })).toMatchObject({ endpoints });
});

test('a removed device is gone, and a second removal finds none', async () => {
  const remove = () =>
    ask(simulatedSettings.bedsideAssociationHost, 'DELETE', `/v1/associations/${DEVICE}`);
  expect(await remove()).toBe(204);
  expect(devices.list()).toEqual([]);
  expect(bedside.isInSetUpMode()).toBe(true);
  // The status is a field of the parsed answer here, since a refusal has a body.
  expect(await remove()).toMatchObject({ status: 404 });
});
