import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startApplication } from '#simulator/testing';

const { devices, network, storage } = simulatedPhone;

test('the lights that were known last are there after a start without a network', async () => {
  simulatedPhone.reset({ onboarded: true });
  devices.add();
  await startApplication();
  await openPage('NocturoSettingsStarterPage');
  await screen.findByRole('button', { name: 'Sunset light, 30 min, 100% brightness' });
  await vi.waitFor(() =>
    expect(storage.get('personRecord:bedside.deviceSettings')).toContain('"duration":30'),
  );

  network.goOffline();
  await restartApplication();
  await openPage('NocturoSettingsStarterPage');
  await screen.findByRole('button', { name: 'Sunset light, 30 min, 100% brightness' });
  // It stays once the failure is told.
  await screen.findByText(/couldn't be read without the internet\.$/);
  screen.getByRole('button', { name: /^Sunset light/, hidden: true });
});
