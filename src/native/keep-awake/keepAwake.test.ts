/*
 * Checks that two holders share the phone's one switch.
 */
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { keepAwake } from './keepAwake';

const { appState, screen } = simulatedPhone;

async function leaveUntouched() {
  await vi.advanceTimersByTimeAsync(0);
  screen.leaveUntouched();
  return appState.current();
}

test('the screen sleeps only when the last holder has let go', async () => {
  vi.useFakeTimers();
  const [first, second] = [keepAwake(), keepAwake()];
  first();
  // Letting go twice must not count for the second holder, so the screen still stays on.
  first();
  expect(await leaveUntouched()).toBe('active');

  second();
  expect(await leaveUntouched()).toBe('background');
});
