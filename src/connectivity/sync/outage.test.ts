import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, openPage, startApplication } from '#simulator/testing';

const { clock } = simulatedPhone;
const MINUTE_MS = 60_000;

async function press(name: string) {
  fireEvent.click(await screen.findByRole('button', { name }));
  await letTimePass(1000);
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

test('a run that ends while the service refuses has its heart rate once that is back', async () => {
  const service = simulatedCloud.service('healthData');
  simulatedPhone.band.setHeartRate(150);
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByRole('button', { name: 'Pause' });
  await letTimePass(5000);
  clock.jump(20 * MINUTE_MS);
  await press('Pause');
  service.refuse(503);
  await press('End workout');
  await letTimePass(20_000);
  screen.getByText("Your workout isn't saved online yet");

  service.recover();
  await act(() => vi.advanceTimersByTimeAsync(2 * MINUTE_MS));
  await letTimePass(20_000);
  expect(document.body.textContent).toContain('Max heart rate150 bpm');
});
