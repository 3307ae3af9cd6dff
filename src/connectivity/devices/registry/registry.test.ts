import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { deviceInformationStore, getPairedDevices, OrvelSolvyDeviceType } from '..';
import { startWithoutDevices } from '../devices.fixtures';

const { band, devices } = simulatedPhone;

beforeEach(startWithoutDevices);

test('the stored band is paired once, whether or not the account lists it', async () => {
  const { identifier: bedside } = devices.add();
  band.pair();
  expect(await getPairedDevices()).toEqual(devices.list());

  devices.remove({ namespace: band.deviceType, identifier: band.serialNumber });

  expect(await getPairedDevices()).toMatchObject([
    { identifier: bedside },
    { namespace: band.deviceType, identifier: band.serialNumber, capabilities: [] },
  ]);
});

test.each([
  ['Bedside', OrvelSolvyDeviceType],
  ['BatteryLevel', band.deviceType],
])("%s finds %s, while the bedside device's capabilities aren't known", async (name, namespace) => {
  band.pair();
  devices.add();
  devices.setCapabilities(OrvelSolvyDeviceType, []);

  expect(await deviceInformationStore.getDevicesWithCapability(name)).toMatchObject([
    { namespace },
  ]);
});

test('asking before start-up is an error, not an empty list', async () => {
  const early = await launch(() => import('..'));

  await expect(early.getPairedDevices()).rejects.toMatchObject({
    name: 'DeviceRegistryNotReadyError',
  });
});
