import { fireEvent } from '@testing-library/react';
import { test, vi } from 'vitest';

import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication } from '#simulator/testing';

import { hasLeft, openCapture } from './capture/page/capture.fixtures';
import { initializeMovementStore } from './movement.fixtures';

/** Starts the application again after that time, and opens the assessments. */
async function comeBackAfter(milliseconds: number) {
  simulatedPhone.clock.jump(milliseconds);
  const screen = await restartApplication();
  await openPage('BraskMainPageWrapper', { pageToShow: 'DomainPage' });
  return screen;
}

test('a first assessment that the service never finishes makes way for another, and shows if it does', async () => {
  simulatedPhone.reset({ onboarded: true });
  initializeMovementStore();
  simulatedMovement.setComputing({ takesMs: 30 * ONE_DAY_MS });
  vi.useFakeTimers();
  const { until } = await openCapture('ios', false);
  await until(hasLeft);
  vi.useRealTimers();

  let screen = await comeBackAfter(ONE_HOUR_MS);
  await screen.findByText('Your result is on its way');
  screen = await comeBackAfter(ONE_DAY_MS);
  fireEvent.click(await screen.findByRole('button', { name: 'Take a new assessment' }));
  screen = await comeBackAfter(30 * ONE_DAY_MS);
  await screen.findByText('Your exercise program');
});
