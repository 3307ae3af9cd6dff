import { act, fireEvent, screen } from '@testing-library/react';
import { vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication } from '#simulator/testing';

export const { appState, clock } = simulatedPhone;
export const MINUTE = 60_000;
export const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
export const forward = () => vi.useFakeTimers({ shouldAdvanceTime: true });
const minutes = (from: string, to: string | null) =>
  Math.round((Date.parse(to ?? '') - Date.parse(from)) / 6000) / 10;
export const stored = () =>
  simulatedHealthData.sessionsOf('person-maya').map((s) => ({
    type: s.sessionSubtype,
    end: minutes(s.startTime, s.endTime),
    pauses: (s.activityPause ?? []).map((p) => [
      minutes(s.startTime, p.pauseStartTime),
      minutes(s.startTime, p.pauseEndTime),
    ]),
  }));
export async function press(name: string | RegExp) {
  fireEvent.click(await screen.findByRole('button', { name, busy: false }, { timeout: 12_000 }));
}
export const text = () => document.body.textContent;
export async function away(minutesAway: number) {
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(minutesAway * MINUTE);
  await pass(1000);
  act(() => appState.set('active'));
  await pass(1000);
}

/** The phone has ended the application in the background; the person opens it again. */
export async function reopen() {
  simulatedPhone.kill();
  appState.set('active');
  await restartApplication();
}
