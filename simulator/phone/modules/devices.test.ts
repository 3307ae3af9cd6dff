import { beforeEach, expect, test } from 'vitest';

import {
  NativeDeviceAccess,
  NativeDeviceCapabilities,
  NativeDeviceDiscovery,
  NativeDeviceInformationStore,
} from '#native';
import { simulatedPhone } from '#simulator/phone';

const { authentication, band, devices, network } = simulatedPhone;
const BEDSIDE = { namespace: 'D9WT2L7PXK4MQS', identifier: 'BEDSIDE1' };

beforeEach(() => simulatedPhone.reset({ paired: true }));

test("a discovered device joins the band on its account's list, once", async () => {
  await NativeDeviceDiscovery.reportDiscovery(BEDSIDE);
  const { deviceDetails } = await NativeDeviceDiscovery.reportDiscovery(BEDSIDE);

  expect(await NativeDeviceInformationStore.getDeviceDetails(BEDSIDE)).toEqual(deviceDetails);
  expect(await NativeDeviceInformationStore.getDevices()).toHaveLength(2);
  expect(await NativeDeviceCapabilities.getDevicesWithCapability('BatteryLevel')).toEqual([
    { deviceType: band.deviceType, serialNumber: band.serialNumber },
  ]);

  authentication.signIn('jonas');
  expect(await NativeDeviceInformationStore.getDevices()).toEqual([]);
});

test('without the network the list is known, but not refreshed', async () => {
  network.goOffline();

  expect(await NativeDeviceInformationStore.getDevices()).toHaveLength(1);
  await expect(NativeDeviceInformationStore.refreshAndGetDevices()).rejects.toThrow(
    'NETWORK_ERROR',
  );
});

test('a device on Wi-Fi is as reachable as it was told', async () => {
  const { namespace: deviceType, identifier: serialNumber } = devices.add();
  devices.setReachability('UNREACHABLE');

  const { features } = await NativeDeviceAccess.getWifiDeviceInformation({
    deviceType,
    serialNumber,
  });

  expect(features).toEqual([
    {
      name: 'connectivity',
      properties: [{ name: 'reachability', value: { value: 'UNREACHABLE' } }],
    },
  ]);
});
