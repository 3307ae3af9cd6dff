import { act, fireEvent, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { restoreStoredAccessory, setStoredAccessoryStatus } from '#connectivity/accessory';
import { FeatureGateContext } from '#platform/configuration';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { BleBroadcastSettingContextProvider } from '.';
import BleBroadcastSettingsItem from './BleBroadcastSettingsItem';
import BleBroadcastSettingsMainPage from './pages/BleBroadcastSettingsMainPage';
import BleBroadcastSettingsPage from './pages/BleBroadcastSettingsPage';

const { analytics, band, bluetooth, metrics, steps, storage } = simulatedPhone;

const MAIN_PAGE = 'BleBroadcastSettingsMainPage';
const WAITING = /closes once a new device/;

const pages = {
  Row: { screen: BleBroadcastSettingsItem },
  BleBroadcastSettingsPage: { screen: BleBroadcastSettingsPage },
  [MAIN_PAGE]: { screen: BleBroadcastSettingsMainPage },
};

const pass = (ms = 500) => act(() => vi.advanceTimersByTimeAsync(ms));
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

const toastIds = () => toastApi.get().toast.map(({ toastID }) => toastID);
const isBroadcasting = () => band.state().states.BleHeartRateBroadcastEnabled;
const connectedIn = (event: string) =>
  analytics
    .events(`settings_ble_broadcast_${event}`)
    .map(({ attributes }) => attributes.accessory_connected);

async function press(name: string | RegExp, role = 'button') {
  fireEvent.click(screen.getByRole(role, { name }));
  await pass(0);
  await pass();
}

async function open(page: string, treatment = 'T1') {
  const gates = { treatmentData: { BleHrSharing: treatment } };
  const Gates = ({ children }: PropsWithChildren) => (
    <FeatureGateContext value={gates}>{children}</FeatureGateContext>
  );
  const view = await renderPages(pages, page, undefined, {
    providers: [Gates, BleBroadcastSettingContextProvider],
    otherPages: ['RivuzeWebView'],
  });
  await act(async () => {
    await restoreStoredAccessory();
    setStoredAccessoryStatus(band.isConnected() ? 'Connected' : 'Disconnected');
  });
  await pass();
  return view;
}

async function pairDevices(count: number) {
  band.setStates({ BleHeartRatePairedDevices: count });
  await pass();
}

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  while (toastIds().length > 0) toastApi.pop();
});

describe('the settings row', () => {
  test.each([
    ['C', 120],
    ['T1', 100],
  ])('is missing with treatment %s and firmware %i', async (treatment, firmware) => {
    band.setFirmware(firmware);
    await open('Row', treatment);
    expect(screen.queryByTestId('bleBroadcastSettingsButton')).toBeNull();
  });

  test('asks the band once, though the phone remembers a broadcast that it cannot forget', async () => {
    storage.set('ConnectivityBleBroadcastingState', 'Broadcasting');
    steps.refuse('KeyValueStore.removeItem');
    await open('Row', 'C');
    for (let turn = 0; turn < 5; turn += 1) await pass();
    expect(steps.list().filter((step) => step.includes('getBooleanState'))).toHaveLength(1);
    expect(screen.queryByTestId('bleBroadcastSettingsButton')).toBeNull();
  });

  test.each([
    [110, 'BleBroadcastSettingsPage', 'SettingsPage', 0],
    [120, MAIN_PAGE, 'SettingsMainPage', 1],
  ])(
    'follows the band, and with firmware %i leads to %s',
    async (firmware, page, metric, events) => {
      band.setFirmware(firmware);
      const { pageInFront } = await open('Row');
      expect(isShown('Off')).toBe(true);

      band.setStates({ BleHeartRateBroadcastEnabled: true });
      await pass();
      await press(/^Heart rate broadcast.*On/);
      expect(pageInFront().name).toBe(page);
      expect(metrics.values('NavigateBleBroadcast', metric)).toEqual([1]);
      expect(analytics.events('settings_ble_broadcast_main_page')).toHaveLength(events);

      await press('Broadcast heart rate', 'switch');
      expect(isBroadcasting()).toBe(false);
    },
  );
});

test.each([
  ['no treatment', 'C', () => {}, /available for your account/],
  ['no band', 'T1', () => simulatedPhone.reset({ onboarded: true }), 'Add a band'],
  ['a band that is away', 'T1', () => band.leaveReach(), /isn't connected/],
  ['firmware without the broadcast', 'T1', () => band.setFirmware(100), /software update/],
  ['firmware without the count', 'T1', () => band.setFirmware(110), /search for a heart rate/],
])('opened from a card, the main page makes do with %s', async (_, treatment, prepare, text) => {
  prepare();
  await open(MAIN_PAGE, treatment);
  expect([isShown(text), isShown('Add a device')]).toEqual([true, false]);
});

test.each([
  ['the settings row', 'Row', () => press(/^Heart rate broadcast.*On/)],
  ['a card', MAIN_PAGE, async () => {}],
])('a broadcast still reads "on" after a start without the band: by %s', async (_, page, go) => {
  band.setStates({ BleHeartRateBroadcastEnabled: true });
  const { unmount } = await open('Row');
  unmount();
  band.leaveReach();

  await open(page);
  await go();
  screen.getByRole('switch', { name: 'Broadcast heart rate', checked: true });
});

test('a device is added and forgotten', async () => {
  await open(MAIN_PAGE);
  await press('Add a device');
  expect(isBroadcasting()).toBe(false);
  await press('Continue');
  expect([isBroadcasting(), isShown(WAITING)]).toEqual([true, true]);

  await pairDevices(1);
  expect([isShown('1 device'), isShown(WAITING)]).toEqual([true, false]);

  await press('Forget');
  await press('Forget devices');
  expect(isShown('No devices yet')).toBe(true);
  expect(toastIds()).toEqual(['ble_devices_forgotten']);
  expect([connectedIn('add_device_press'), connectedIn('forget_device_confirm')]).toEqual([
    ['1'],
    ['1'],
  ]);
});

test('a running broadcast stays on for the next device, and the help opens without the sheet', async () => {
  band.setStates({ BleHeartRateBroadcastEnabled: true });
  const { pageInFront } = await open(MAIN_PAGE);
  await press('Add a device');
  await press('Continue');
  await press('Get help');

  expect([isBroadcasting(), isShown(WAITING)]).toEqual([true, false]);
  expect(pageInFront()).toMatchObject({
    name: 'RivuzeWebView',
    params: { title: 'HEART RATE BROADCAST', uri: expect.stringContaining('?nodeId=') },
  });
});

test.each([
  ['the band refuses', () => band.refuse('setBooleanState'), 'ble_error_enable'],
  ['Bluetooth has gone off', () => bluetooth.turnOff(), 'ble_error_bluetooth_off'],
])('nobody waits for a device when %s', async (_, misbehave, toast) => {
  await open(MAIN_PAGE);
  band.delay('setBooleanState', 100);
  await press('Add a device');
  misbehave();
  await press('Continue');
  expect([isShown(WAITING), toastIds()]).toEqual([false, [toast]]);
});

test.each([
  ['Bluetooth off', () => bluetooth.turnOff(), 'ble_error_bluetooth_off'],
  ['the band away', () => band.leaveReach(), 'ble_error_enable_no_band'],
])('with %s, adding and forgetting say so', async (_, misbehave, toast) => {
  await open(MAIN_PAGE);
  await pairDevices(2);
  misbehave();
  await press('Add a device');
  expect([isShown('Before you share'), toastIds()]).toEqual([false, [toast]]);

  act(() => toastApi.pop());
  await press('Forget');
  await press('Forget devices');
  expect([isShown('Forget all devices?'), isShown('2 devices'), toastIds()]).toEqual([
    false,
    true,
    [toast],
  ]);
  expect([connectedIn('add_device_press'), connectedIn('forget_device_confirm')]).toEqual([
    ['0'],
    ['0'],
  ]);
});

test('while the band is silent, adding is ignored and forgetting gives up', async () => {
  await open(MAIN_PAGE);
  await pairDevices(1);
  band.delay('setBooleanState', 5000);
  band.silence('clearBleHeartRateBroadcastPairing');
  await press('Broadcast heart rate', 'switch');
  await press('Add a device');
  expect(connectedIn('add_device_press')).toEqual([]);

  await press('Forget');
  await press('Forget devices');
  await pass(20_000);
  expect(toastIds()).toEqual(['ble_error_forget_devices']);
});
