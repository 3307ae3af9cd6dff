import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import {
  NativeDeviceDiscovery,
  NocturoYVSNativeModule,
  onNocturoSetupEvent,
  type NativeDiscoveredDevices,
  type NocturoSetupEventName,
} from '#native';

import { simulatedPhone } from '../simulatedPhone';
import { bedsideSteps } from './setUpModule';

const { bedside, bluetooth, devices, otherBedside, steps, wifiNetworks } = simulatedPhone;
const HOME = 'Lindqvist';

const EVENTS: NocturoSetupEventName[] = [
  'NocturoDiscoveredDevices',
  'NocturoProvisioningDetails',
  'NocturoSetupFailure',
  'NocturoWifiConnectionError',
  'NocturoSetupComplete',
];

let told: [name: string, payload: unknown][] = [];
let stopListening: (() => void)[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  told = [];
  stopListening = EVENTS.map((name) =>
    onNocturoSetupEvent(name, (json) => told.push([name, JSON.parse(json)])),
  );
});

afterEach(() => stopListening.forEach((stop) => stop()));

const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

async function connect() {
  await NocturoYVSNativeModule.discoverDevices();
  await wait(2);
  await NocturoYVSNativeModule.chooseDevice(0, bedside.deviceIdentity);
  await wait(4);
}

async function join(name: string, password: string, isSaved = false) {
  await NocturoYVSNativeModule.provisionDevice(name, password, 'WPA_PSK', isSaved);
  await wait(4);
  return told.at(-1);
}

test('a device goes from set-up mode into the Wi-Fi, and is found no more', async () => {
  await connect();
  expect(told.at(-1)).toMatchObject([
    'NocturoProvisioningDetails',
    {
      configuredNetworks: [{ ssid: 'Garden house' }],
      unrecognizedNetworks: [{ ssid: HOME }, { ssid: 'Kastanie' }, { ssid: 'Kastanie' }, {}, {}],
      deviceDetails: { deviceSerialNumber: bedside.serialNumber },
    },
  ]);

  expect(await join(HOME, 'wrong')).toEqual([
    'NocturoWifiConnectionError',
    { errorCode: 'WRONG_PASSWORD' },
  ]);
  wifiNetworks.setTrouble(HOME, 'NETWORK_NOT_FOUND');
  expect(await join(HOME, 'sonnenblume 7')).toMatchObject([{}, { errorCode: 'NETWORK_NOT_FOUND' }]);
  wifiNetworks.setTrouble(HOME);
  expect(await join(HOME, 'sonnenblume 7', true)).toEqual(['NocturoSetupComplete', {}]);
  expect(bedside.wifi()).toBe(HOME);

  told = [];
  await NocturoYVSNativeModule.discoverDevices();
  await wait(6);
  expect(told).toEqual([]);
  bedside.holdSetUpButton();
  devices.setReachability('UNREACHABLE');
  await connect();
  expect(await join(HOME, '')).toEqual(['NocturoSetupComplete', {}]);
  expect(bedside.isOnline()).toBe(true);
});

test('of two devices, an index is now the one, now the other', async () => {
  otherBedside.setNear(true);
  await NocturoYVSNativeModule.discoverDevices();
  await wait(4);
  const identities = told.map(([, payload]) =>
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Only reports have come.
    (payload as NativeDiscoveredDevices).discoveredDevices.map((one) => one.deviceIdentity),
  );
  const [first = [], second = []] = identities;
  expect(first).toHaveLength(2);
  expect(second).toEqual(first.toReversed());

  await NocturoYVSNativeModule.chooseDevice(0, first[0] ?? '');
  await wait(4);
  expect(told.at(-1)).toEqual(['NocturoSetupFailure', { errorCode: 'DEVICE_NOT_FOUND' }]);
});

test('a call is refused without Bluetooth or a connection, and a device may stay silent', async () => {
  bluetooth.turnOff();
  await expect(NocturoYVSNativeModule.discoverDevices()).rejects.toThrow('BLUETOOTH_UNAVAILABLE');
  bluetooth.turnOn();
  await expect(NocturoYVSNativeModule.provisionDevice(HOME, 'a', 'WPA_PSK', false)).rejects.toThrow(
    'NOT_CONNECTED',
  );

  steps.silence(bedsideSteps.connect);
  await connect();
  expect(told.map(([name]) => name)).toEqual(['NocturoDiscoveredDevices']);
  steps.recover(bedsideSteps.connect);
  await connect();
  expect(told.at(-1)?.[0]).toBe('NocturoProvisioningDetails');
});

test('a device joins the Wi-Fi though the application has died, and is associated later', async () => {
  await connect();
  void NocturoYVSNativeModule.provisionDevice(HOME, 'sonnenblume 7', 'WPA_PSK', true);
  await wait(1);
  simulatedPhone.kill();
  await wait(4);
  expect(bedside.isInSetUpMode()).toBe(false);
  expect(bedside.isRegistered()).toBe(false);
});

test("another account's device refuses a connection, and is free once that has removed it", async () => {
  const device = { namespace: 'D9WT2L7PXK4MQS', identifier: bedside.serialNumber };
  await NativeDeviceDiscovery.reportDiscovery(device);
  bedside.holdSetUpButton();
  simulatedPhone.authentication.signIn('jonas');
  await connect();
  expect(told.at(-1)).toEqual(['NocturoSetupFailure', { errorCode: 'DEVICE_REFUSED' }]);

  simulatedPhone.devices.remove(device);
  await connect();
  expect(told.at(-1)?.[0]).toBe('NocturoProvisioningDetails');
});
