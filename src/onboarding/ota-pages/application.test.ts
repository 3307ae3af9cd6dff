import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { appState, band } = simulatedPhone;
const HOP_MS = 9000;

test('nobody has to touch the phone for an update to go on', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ onboardingAt: 'firmware' });
  band.setFirmware(100);
  await startApplication();
  await screen.findByRole('heading', { name: 'Updating your Band' });

  act(simulatedPhone.screen.leaveUntouched);
  await act(() => vi.advanceTimersByTimeAsync(2 * HOP_MS));
  expect([appState.current(), band.state().firmware]).toEqual(['active', 120]);
});
