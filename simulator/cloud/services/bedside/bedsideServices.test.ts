import { beforeEach, expect, test } from 'vitest';

import {
  addressOf,
  deviceSettingsRoutes,
  graphOperations,
  lightingRoutes,
  removeDeviceRoute,
} from '#bedside/contract';
import { NativeAuthentication, nativeFetch } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { simulatedSettings } from '../../simulatedSettings';

const { bedside, clock, devices } = simulatedPhone;
const { serialNumber } = bedside;
const deviceType = 'D9WT2L7PXK4MQS';

async function ask(host: string, route: string, path: string, body?: object) {
  const response = await nativeFetch(`https://${host}${path}`, {
    method: route.split(' ')[0],
    headers: {
      authorization: `Bearer ${await NativeAuthentication.getAccountAccessToken()}`,
      Cookie: await NativeAuthentication.getCustomerMapCookies(),
    },
    body: body && JSON.stringify(body),
  });
  const text = await response.text();
  return text ? JSON.parse(text) : response.status;
}

function setLight(fields: object) {
  const route = lightingRoutes.updatePreferences;
  const workflowType = 'WAKE_UP_ALARM';
  const path = addressOf(route, { deviceType, serialNumber, workflowType });
  const body = { lightingPreferences: { workflowType, ...fields } };
  return ask(simulatedSettings.bedsideLightingHost, route, path, body);
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  devices.add();
});

test('a setting that is written by serial number is read by account id', async () => {
  const host = simulatedSettings.bedsideSettingsHost;
  const settingName = 'System.timeZone';
  const { updateBySerialNumber, getSetting } = deviceSettingsRoutes;
  const write = (value: string) =>
    ask(
      host,
      updateBySerialNumber,
      addressOf(updateBySerialNumber, { deviceType, serialNumber, settingName }),
      { settingValue: { value } },
    );
  bedside.assistant.addAlarm('once');

  const written = await write('America/Denver');
  const deviceAccountId = `device.${serialNumber}`;
  const path = addressOf(getSetting, { resourceType: 'devices', deviceAccountId, settingName });
  expect(await ask(host, getSetting, path)).toEqual(written);
  expect(bedside.alarms()[0]?.trigger.timeZoneId).toBe('America/Denver');

  expect(await write('Mars/Base')).toMatchObject({ responseErrorType: 'BAD_REQUEST' });
  bedside.unplug();
  expect(await write('Europe/Berlin')).toMatchObject({ responseErrorType: 'DEVICE_UNREACHABLE' });
  expect(bedside.timeZone()).toBe('America/Denver');
});

test('a light keeps what a change of it leaves out', async () => {
  expect(await setLight({ duration: 'PT40M' })).toMatchObject({
    preferences: { duration: 'PT40M', endBrightness: '100', defaultEnablement: 'ENABLED' },
  });
  expect(await setLight({ duration: 'PT2H' })).toMatchObject({
    responseErrorType: 'INVALID_DURATION',
  });
});

test('the lamp has an endpoint two seconds after the device has joined the account', async () => {
  const host = simulatedSettings.bedsideGraphHost;
  const query = graphOperations.getWakeLightEndpoint;
  const look = () => ask(host, 'POST', '/graphql', { query, variables: { serialNumber } });
  expect(await look()).toEqual({ data: { wakeLightEndpoint: null } });

  clock.jump(2000);
  const { id } = (await look()).data.wakeLightEndpoint;
  expect(id.split('.')).toHaveLength(4);
  const endpoints = [{ type: 'CHR_ENTITY_ID_V2', id }];
  expect(await setLight({ endpoints })).toMatchObject({ endpoints });
});

test('a removed device is gone, and a second removal finds none', async () => {
  const remove = () =>
    ask(
      simulatedSettings.bedsideAssociationHost,
      removeDeviceRoute,
      addressOf(removeDeviceRoute, { deviceType, serialNumber }),
    );
  expect(await remove()).toBe(204);
  expect(devices.list()).toEqual([]);
  expect(bedside.isInSetUpMode()).toBe(true);
  expect(await remove()).toMatchObject({ status: 404 });
});
