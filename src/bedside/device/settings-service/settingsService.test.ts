import { beforeEach, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  deviceInformationStore,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { simulatedCloud } from '#simulator/cloud';
import { changeBedside } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { checkNetworkStatus } from './checkNetworkStatus';
import { OrvelSettingsServiceClient } from './OrvelSettingsServiceClient';
import { getSettingsErrorCode } from './SettingsError';
import { SETTING_KEY_MAP } from './settingValues';

const { devices, metrics, network, steps } = simulatedPhone;
const service = simulatedCloud.service('bedsideSettings');
const client = new OrvelSettingsServiceClient();
const { ADJUST_BRIGHTNESS, DEVICE_SIDE_OF_BED, DISPLAY_POWER } = SETTING_KEY_MAP;

let serialNumber = '';
let accountId = '';

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  const device = devices.add();
  serialNumber = device.identifier;
  ({ deviceAccountId: accountId } = await deviceInformationStore.getDeviceDetails(device));
});

const dim = () => client.setSetting('devices', accountId, ADJUST_BRIGHTNESS, 40);
const outcomeOf = (operation: Promise<unknown>) =>
  operation.then(() => 'accepted', getSettingsErrorCode);

test('a changed setting is read back, alone and among others', async () => {
  await dim();
  await client.setSetting('devices', accountId, DEVICE_SIDE_OF_BED, 'LEFT');

  expect(await client.getSetting('devices', accountId, ADJUST_BRIGHTNESS)).toEqual({
    settingValue: { value: 40 },
  });
  const names = [ADJUST_BRIGHTNESS, DEVICE_SIDE_OF_BED];
  expect(await client.getSettings('devices', accountId, names)).toEqual({
    [ADJUST_BRIGHTNESS]: 40,
    [DEVICE_SIDE_OF_BED]: 'LEFT',
  });
  expect(metrics.values('OSSSetSettingApi', 'SuccessRate')).toEqual([1, 1]);
});

test('a setting that the device lacks, or that makes no sense, is absent among others', async () => {
  const settings = { [ADJUST_BRIGHTNESS]: 140, [DEVICE_SIDE_OF_BED]: 'LEFT' } as const;
  changeBedside(serialNumber, () => ({ settings }));

  const names = [ADJUST_BRIGHTNESS, DEVICE_SIDE_OF_BED, DISPLAY_POWER];
  expect(await client.getSettings('devices', accountId, names)).toEqual({
    [DEVICE_SIDE_OF_BED]: 'LEFT',
  });

  // A setting without a value must not affect the others.
  const told = [{ name: ADJUST_BRIGHTNESS, settingValue: null }, { name: DISPLAY_POWER }, null];
  const good = { name: DEVICE_SIDE_OF_BED, settingValue: { value: 'LEFT' } };
  const answers = vi.spyOn(simulatedCloud, 'handle');
  answers.mockImplementation(async () => Response.json({ settings: [...told, good] }));
  expect(await client.getSettings('devices', accountId, names)).toEqual({
    [DEVICE_SIDE_OF_BED]: 'LEFT',
  });
  answers.mockRestore();

  const alone = client.getSetting('devices', accountId, ADJUST_BRIGHTNESS);
  expect(await outcomeOf(alone)).toBe('UNKNOWN');
});

test.each([
  ['is out of order for a moment', () => service.refuse(503, 1), 'accepted', 2],
  ['takes the token for an old one', () => service.refuse(403, 1), 'accepted', 2],
  ['loses its first answer', () => service.loseAnswer(1), 'accepted', 2],
  ['stays out of order', () => service.refuse(500), 'UNKNOWN', 2],
  ['refuses', () => service.refuse(404), 'UNKNOWN', 1],
  ['can’t reach the device', () => devices.setReachability('UNREACHABLE'), 'DEVICE_UNREACHABLE', 1],
  ['is out of the phone’s reach', () => network.goOffline(), 'NETWORK_UNAVAILABLE', 0],
])('when the service %s', async (_, cause, outcome, requests) => {
  cause();
  expect(await outcomeOf(dim())).toBe(outcome);
  expect(service.requests()).toHaveLength(requests);
  expect(metrics.values('OSSSetSettingApi', 'SuccessRate')).toEqual([
    outcome === 'accepted' ? 1 : 0,
  ]);
});

test('nobody waits longer than 30 seconds for a silent service', async () => {
  vi.useFakeTimers();
  service.silence();
  const outcome = outcomeOf(dim());
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await outcome).toBe('UNKNOWN');
});

test('an offline phone is noticed before anything is asked', async () => {
  expect(await outcomeOf(checkNetworkStatus())).toBe('accepted');
  network.goOffline();
  expect(await outcomeOf(checkNetworkStatus())).toBe('NETWORK_UNAVAILABLE');
  // The service's own answer decides if the phone has none.
  steps.silence('Network.getStatus');
  expect(await outcomeOf(checkNetworkStatus())).toBe('accepted');
});
