import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { SETTING_KEY_MAP } from '#bedside/device';
import {
  deviceInformationHandler,
  deviceInformationStore,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { nocturoManifest } from '#manifest/bedside';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { settingsOfDevice } from '../values/settingsOfDevice';

const { ADAPTIVE_BRIGHTNESS, ADJUST_BRIGHTNESS, CLOCK_TIME_FORMAT, DISPLAY_POWER } =
  SETTING_KEY_MAP;
const { bedside, devices, metrics, network, steps } = simulatedPhone;
const service = simulatedCloud.service('bedsideSettings');

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
});

async function openClock({ isALSAdjustmentSupported = true } = {}) {
  const { deviceAccountId } = await deviceInformationStore.getDeviceDetails(devices.add());
  await settingsOfDevice(deviceAccountId).load();
  const params = { deviceIdentifier: deviceAccountId, isALSAdjustmentSupported };
  await renderPages(nocturoManifest.pages, 'NocturoClockSettingPage', params);
  return (name: string) =>
    `bedside-settings.simulated.test/v2/devices/${deviceAccountId}/settings/${name}`;
}

const findSwitch = (name: string, checked?: boolean) =>
  screen.findByRole('switch', { name, checked });
async function flip(name: string) {
  const found = await findSwitch(name);
  await act(async () => void fireEvent.click(found));
}

const findSlider = async () => {
  const slider = await screen.findByRole<HTMLInputElement>('slider');
  await waitFor(() => expect(slider.getAttribute('aria-disabled')).toBe('false'));
  return slider;
};
async function slide(value: number) {
  const slider = await findSlider();
  fireEvent.change(slider, { target: { value } });
  await act(async () => void fireEvent.pointerUp(slider));
}

test.each([
  ['Show the clock', DISPLAY_POWER, ['OFF', 'ON']],
  ['24-hour time', CLOCK_TIME_FORMAT, ['24_HOURS', '12_HOURS']],
  ['Adapt to the room', ADAPTIVE_BRIGHTNESS, ['ON', 'OFF']],
] as const)('"%s" is switched on the device', async (name, setting, values) => {
  await openClock();
  for (const value of values) {
    await flip(name);
    await waitFor(() => expect(bedside.settings()[setting]).toBe(value));
  }
});

test('a clock that is off has nothing else to set', async () => {
  await openClock();
  await flip('Show the clock');
  expect(screen.getAllByRole('switch')).toHaveLength(1);
  expect(screen.queryByRole('slider')).toBeNull();
});

test('a brightness that adapts is read back, where it can be adjusted all the same', async () => {
  await openClock();
  expect((await findSlider()).value).toBe('60');
  screen.getByText('Clock brightness');
  await flip('Adapt to the room');
  await waitFor(async () => expect((await findSlider()).value).toBe('35'));
  expect(screen.queryByText('Clock brightness')).toBeNull();
  screen.getByRole('slider', { name: 'Clock brightness' });
  expect(screen.getByText(/^The clock gets brighter and darker/)).toBeTruthy();
});

test('elsewhere there is no slider beside it', async () => {
  await openClock({ isALSAdjustmentSupported: false });
  await flip('Adapt to the room');
  expect(screen.queryByRole('slider')).toBeNull();
  await waitFor(() => expect(bedside.settings()[ADAPTIVE_BRIGHTNESS]).toBe('ON'));
});

test('a switch that was accepted stays, though the brightness can’t be read back', async () => {
  const stepOf = await openClock();
  steps.refuse(stepOf(ADJUST_BRIGHTNESS));
  await flip('Adapt to the room');
  await waitFor(async () => expect((await findSlider()).value).toBe('60'));
  await findSwitch('Adapt to the room', true);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test.each([
  ['the phone is offline', () => network.goOffline(), "You're offline"],
  [
    'the device is away',
    () => devices.setReachability('UNREACHABLE'),
    'Your device must be online to change its clock',
  ],
  ['the service refuses', () => service.refuse(404), 'Something went wrong. Please try again.'],
])('when %s, each control goes back and a sheet says why', async (_, cause, title) => {
  await openClock();
  await slide(80);
  await findSlider();

  cause();
  await flip('24-hour time');
  await screen.findByRole('heading', { name: title });
  await findSwitch('24-hour time', false);
  fireEvent.click(screen.getByRole('button', { name: 'Got it' }));

  await slide(20);
  await screen.findByRole('heading', { name: title });
  // The slider returns to the last accepted value.
  expect((await findSlider()).value).toBe('80');
  expect(metrics.values('UpdateClockBrightness', 'SuccessRate')).toEqual([1, 0]);
});

test('hasty changes of one switch reach the device in their order', async () => {
  const stepOf = await openClock();
  const first = steps.stopBefore(stepOf(CLOCK_TIME_FORMAT));
  await flip('24-hour time');
  await first.reached;
  await flip('24-hour time');
  await flip('24-hour time');
  await flip('24-hour time');
  first.goOn();

  await waitFor(() =>
    expect(metrics.values('SetClock24HourFormat', 'SuccessRate')).toHaveLength(4),
  );
  expect(bedside.settings()[CLOCK_TIME_FORMAT]).toBe('12_HOURS');
  await findSwitch('24-hour time', false);
});
