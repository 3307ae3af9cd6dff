import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage } from '#simulator/testing';

import { openSettings, press } from '../settings.fixtures';

const { analytics, band, devices, metrics, steps } = simulatedPhone;
const METHOD = 'emitAnalyticsForConnectedDevices';

test("the band's page leads to its facts", async () => {
  simulatedPhone.reset({ paired: true });
  await openSettings();
  await press(/^Orvel Band, Connected/);
  await press('About my band');
  await screen.findByText(band.serialNumber);
  await screen.findByText('1.2.0');
});

test("without a band only the application's version is known", async () => {
  simulatedPhone.reset({ onboarded: true });
  await openSettings();
  await openPage('AboutMyBandPage');
  expect((await screen.findByTestId('settings-device-firmware-cell')).textContent).toContain('--');
  expect(screen.getByTestId('settings-app-version-cell').textContent).toMatch(/\d/);
});

test("the settings report the devices, also a band whose firmware can't be read", async () => {
  simulatedPhone.reset({ paired: true });
  band.refuse('getFirmwareInformation');
  await openSettings();
  await waitFor(() => expect(analytics.events('device_list_retrieved')).toHaveLength(1));
  expect(analytics.events('device_list_retrieved')[0]?.attributes).toMatchObject({
    devicesDsn: `${band.serialNumber},${band.serialNumber}`,
    firmwareVersions: expect.stringMatching(/^UNKNOWN,\d/),
  });
});

test("a registered device that can't be described costs the report", async () => {
  simulatedPhone.reset({ onboarded: true });
  devices.add();
  steps.refuse('DeviceInformationStore.getDeviceDetails');
  await openSettings();
  await waitFor(() => expect(metrics.values(METHOD, 'SuccessRate')).toEqual([0]));
  expect(analytics.events('device_list_retrieved')).toEqual([]);
});
