import { beforeEach, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
  OrvelBandDeviceType,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { createDeregisterDeviceApiError } from './errors';
import { wifiDeregistrationApi } from './registerWifiDeregistrationApiProvider';

const { devices, log, steps } = simulatedPhone;
const service = simulatedCloud.service('bedsideAssociation');

let device: DeviceIdentifier;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  device = devices.add();
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 200, toFake: ['setTimeout'] });
  return () => void vi.useRealTimers();
});

const retries = () => log.messages().filter((line) => line.startsWith('Retrying')).length;

test('only bedside devices leave the account in this way', async () => {
  expect(wifiDeregistrationApi.canHandle(device)).toBe(true);
  expect(wifiDeregistrationApi.canHandle({ ...device, namespace: OrvelBandDeviceType })).toBe(
    false,
  );

  await wifiDeregistrationApi.deregisterDevice(device);
  expect(devices.list()).toEqual([]);
});

test('a removal whose answer was lost has succeeded', async () => {
  service.loseAnswer(1);
  await wifiDeregistrationApi.deregisterDevice(device);
  expect(devices.list()).toEqual([]);
});

test.each([18_000, 24_000])('one that takes %i ms is sent once, and succeeds', async (ms) => {
  const before = service.requests().length;
  service.delay(ms);
  const removal = wifiDeregistrationApi.deregisterDevice(device);
  await vi.advanceTimersByTimeAsync(ms + 5000);
  await removal;
  expect(devices.list()).toEqual([]);
  expect(service.requests().length - before).toBe(1);
});

test('a device that has left the account is removed, also if nobody can list its devices', async () => {
  devices.remove();
  steps.refuse('DeviceInformationStore.refreshAndGetDevices');
  await wifiDeregistrationApi.deregisterDevice(device);
});

test.each([
  [503, 2],
  [400, 0],
])('an answer of %i is worth %i further attempts, and keeps the device', async (status, more) => {
  service.refuse(status);
  await expect(wifiDeregistrationApi.deregisterDevice(device)).rejects.toMatchObject({
    name: 'DeviceApiError',
    operation: 'Deregistration',
    kind: 'Other',
  });
  expect(retries()).toBe(more);
  expect(devices.list()).toHaveLength(1);
});

test.each([
  [{ status: 429 }, 'DeregisterDeviceApiRetryableError'],
  [{ status: 503, type: 'BAD_REQUEST' }, 'DeregisterDeviceApiRetryableError'],
  [{ status: 401 }, 'DeregisterDeviceApiAuthError'],
  [{ status: 400 }, 'DeregisterDeviceApiUserError'],
  [{ status: 409, type: 'BAD_REQUEST' }, 'DeregisterDeviceApiUserError'],
  [{ status: 404 }, 'DeregisterDeviceApiUnknownError'],
  [undefined, 'DeregisterDeviceApiUnknownError'],
])('%o is a %s', (jsonResponse, name) => {
  expect(createDeregisterDeviceApiError({ message: 'Refused', jsonResponse })).toMatchObject({
    name,
    message: 'Refused',
  });
});
