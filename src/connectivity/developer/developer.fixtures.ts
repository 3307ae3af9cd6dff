/*
 * Drives the developer pages in tests, on fake timers and a simulated phone. `open` must come
 * first, as it installs the fake timers that `pass` advances, and `press` lets time pass after
 * each click so that its effects can show.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

export const pass = (ms = 500) => act(() => vi.advanceTimersByTimeAsync(ms));
export const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

export async function press(name: string | RegExp, role = 'button') {
  fireEvent.click(await screen.findByRole(role, { name }));
  await pass();
}
/** The page's text, to find lines that consist of several elements. */
export const pageText = () => document.body.textContent;

/** Closes all alerts, and returns their texts, the oldest first. */
export function takeAlerts(): string[] {
  // The current alert is read before it is closed, and the recursion then collects those beneath
  // it. With A shown before B, B is current, so the result is [A, B].
  const { alerts } = simulatedPhone;
  const alert = alerts.current();
  if (!alert) return [];

  alerts.press('OK');
  return [...takeAlerts(), alert.title];
}

export async function open(page: string, params?: object) {
  // The clock also runs on by itself, as the `find` queries wait for time to pass.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await startOnEmptyHome();
  await openPage(page, params);
  await screen.findByRole('button', { name: 'Back' });
  await pass();
}
