/*
 * Runs the device lookups and the help sheets against a simulated phone whose sources can be told
 * to refuse a call. The lookup tests fill or break one source at a time, then read the answer and
 * the log. The sheet test renders a page, presses both buttons and asks which page is in front.
 * The phone is shared state, so `beforeEach` has to reset it before each test.
 */
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { DeviceResolver, HelpSheetContentBand, HelpSheetContentBedsideNoData } from '.';

const { devices, log, platform, steps } = simulatedPhone;
const errors = () => log.messages({ tag: 'SleepDeviceResolver' });

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
});

test('a band is one that this phone knows, or another on the account', async () => {
  expect(await DeviceResolver.hasBandDeviceType()).toBe(false);

  simulatedPhone.band.pair();
  // The answer must stay true although this read is refused.
  steps.refuse('KeyValueStore.getItem StoredAccessory');
  expect(await DeviceResolver.hasBandDeviceType()).toBe(true);

  simulatedPhone.reset({ paired: true });
  steps.refuse('DeviceCapabilities.getDevicesWithCapability');
  expect(await DeviceResolver.hasBandDeviceType()).toBe(true);
  // One refused source is no error while another still gives the answer.
  expect(errors()).toEqual([]);
});

test('a bedside device is found, and a store that fails has none', async () => {
  expect(await DeviceResolver.hasBedsideDeviceType()).toBe(false);
  devices.add();
  expect(await DeviceResolver.hasBedsideDeviceType()).toBe(true);

  // The device added above is still there, so the false below comes from the refusal alone.
  steps.refuse('DeviceInformationStore.getDevices');
  expect(await DeviceResolver.hasBedsideDeviceType()).toBe(false);
  expect(errors()).toEqual([
    expect.stringContaining(
      'Error retrieving devices from deviceInformationStore with capability Bedside',
    ),
  ]);
});

test.each([
  ['band', 'android', HelpSheetContentBand, 'The battery ran low'],
  ['bedside', 'ios', HelpSheetContentBedsideNoData, /Wi-Fi/],
] as const)(
  'help about the %s device leads on to its survey on %s',
  async (device, name, Sheet, text) => {
    platform.set(name);
    const onClose = vi.fn<() => void>();
    const { pageInFront } = await renderPages(
      { Help: { screen: () => <Sheet onClose={onClose} /> } },
      'Help',
      {},
      { otherPages: ['SettingsHelpPage'] },
    );
    screen.getByText(text);

    fireEvent.click(screen.getByTestId('sleep-simplified-help-close'));
    expect(onClose).toHaveBeenCalledTimes(1);
    fireEvent.click(screen.getByTestId('sleep-simplified-help-more'));
    // The link closes the sheet too: one call from the close button, one from the link.
    expect(onClose).toHaveBeenCalledTimes(2);
    // For the first row, the address has to end in `/csad/workflow/sleep-band-android`.
    expect(pageInFront()).toMatchObject({
      name: 'SettingsHelpPage',
      params: {
        customPallikUrl: expect.stringMatching(`/csad/workflow/sleep-${device}-${name}$`),
      },
    });
  },
);
