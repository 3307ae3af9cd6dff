import { act, fireEvent, screen } from '@testing-library/react';
import { expect, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { nocturoManifest } from '#manifest/bedside';
import { renderPages } from '#simulator/testing';

import type { PersonEvent } from './machine/SetUpEvent';
import type { SetUpStep } from './machine/SetUpState';
import { beginSetUp, sendToSetUp } from './setUpFlow';
import { startWifiChange } from './startWifiChange';
import { useSetUpPage } from './useSetUpPage';

const STEP_MS = 250;
const PATIENCE_MS = 150_000;

/** Lets time pass on a fake clock. Each page's code gets time to load. */
export async function pass(ms: number) {
  for (let left = ms; left > 0; left -= STEP_MS) {
    await act(() => vi.advanceTimersByTimeAsync(STEP_MS));
    await act(() => vi.dynamicImportSettled());
  }
}

export async function until(isReached: () => unknown) {
  for (let waited = 0; waited < PATIENCE_MS && !isReached(); waited += STEP_MS) await pass(STEP_MS);
  expect(isReached(), `${String(isReached)}\nShown: ${document.body.textContent}`).toBeTruthy();
}

export const see = (text: string | RegExp) => until(() => screen.queryAllByText(text).length > 0);

export async function press(name: string | RegExp) {
  await until(() => screen.queryByRole('button', { name }));
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(STEP_MS);
}

/** Sends an event of a page that isn't tested here. */
export const send = (event: PersonEvent) => act(() => sendToSetUp(event));

export async function typePassword(password: string) {
  await until(() => screen.queryByLabelText('Password'));
  fireEvent.change(screen.getByLabelText('Password'), { target: { value: password } });
}

/** The name of the Wi-Fi at home. */
export const HOME = 'Lindqvist';
export const PASSWORD = 'sonnenblume 7';

export async function joinHome() {
  await press(HOME);
  await typePassword(PASSWORD);
  await press('Connect');
}

/** Replaces the pages before and after those that are tested. */
function StepPage() {
  return <>{useSetUpPage()?.step}</>;
}
const STEP_PAGE = { screen: StepPage };
const pages = {
  ...nocturoManifest.pages,
  DeviceSettings: { screen: () => null },
  NocturoSideOfBedPage: STEP_PAGE,
  NocturoPlacementPage: STEP_PAGE,
  NocturoConnectionStartPage: STEP_PAGE,
  NocturoWakeUpTimePage: STEP_PAGE,
  NocturoFirstAlarmPage: STEP_PAGE,
};

async function openPages(firstPage: string, beneath: string[]) {
  // A second call would remove the device's pending timers.
  if (!vi.isFakeTimers()) vi.useFakeTimers();
  initializeDeviceInformationHandler(deviceInformationHandler);
  const view = await renderPages(pages, firstPage, undefined, {
    slices: { nocturoDomain: nocturoManifest },
    beneath,
    otherPages: ['SettingsHelpPage'],
  });
  const reach = (step: SetUpStep) => until(() => screen.queryByText(step));
  return { ...view, reach };
}

/** Opens onboarding's first page, as at first and after a restart. */
export async function openSetUp() {
  const ends = { onComplete: vi.fn<() => void>(), onLeave: vi.fn<() => void>() };
  const view = await openPages('NocturoSideOfBedPage', ['DeviceSelection']);
  act(() => beginSetUp(ends));
  await pass(STEP_MS);
  return { ...view, ...ends };
}

/** Goes to the search for the device. */
export async function chooseSideOfBed({ reach }: Awaited<ReturnType<typeof openSetUp>>) {
  send({ type: 'sideOfBedChosen', side: 'LEFT' });
  await reach('placement');
  send({ type: 'nextPressed' });
  await reach('pluggingIn');
  send({ type: 'nextPressed' });
}

/** Goes from the device's settings to the search. */
export async function openWifiChange(identifier: string) {
  const view = await openPages('DeviceSettings', []);
  act(() => startWifiChange({ namespace: 'D9WT2L7PXK4MQS', identifier }));
  await view.reach('pluggingIn');
  send({ type: 'nextPressed' });
  return view;
}
