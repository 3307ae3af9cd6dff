import { act, fireEvent, screen } from '@testing-library/react';
import { expect, vi } from 'vitest';

import { getStoredAccessory } from '#connectivity/accessory';
import {
  forgetOobeRun,
  OOBEContextProvider,
  setChosenDeviceName,
  WorkflowName,
} from '#onboarding/progress';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createWorkflow } from './createWorkflow';

const { band, bluetooth, permissions, platform, storage } = simulatedPhone;

const STEP_MS = 100;
const PATIENCE_MS = 45_000;

export const PLATFORMS = ['android', 'ios'] as const;
export const TUTORIAL_KEY = 'OobePairingTutorialSeen';

/**
 * Prepares a phone on which everything before pairing is done. On iOS, the person allows Bluetooth
 * and chooses their band at once.
 */
export async function preparePhone(name: (typeof PLATFORMS)[number]) {
  await forgetOobeRun();
  simulatedPhone.reset({ onboardingAt: 'pairing' });
  await setChosenDeviceName('rossel');
  platform.set(name);
  if (name === 'ios') permissions.prompt.answerAutomatically('granted');
  storage.set(TUTORIAL_KEY, 'true');
  bluetooth.choice.answerAutomatically(band.accessory);
}

export async function pass(ms: number) {
  for (let left = ms; left > 0; left -= STEP_MS)
    await act(() => vi.advanceTimersByTimeAsync(STEP_MS));
}

export async function until(isReached: () => unknown) {
  for (let waited = 0; waited < PATIENCE_MS && !isReached(); waited += STEP_MS) await pass(STEP_MS);
  expect(isReached(), `${String(isReached)}\nShown: ${document.body.textContent}`).toBeTruthy();
}

export const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
export const see = (text: string | RegExp) => until(() => isShown(text));

export async function press(label: string) {
  const name = new RegExp(`^${label}$`, 'i');
  await see(name);
  fireEvent.click(screen.getByText(name));
  await pass(STEP_MS);
}

/** Opens the workflow above device selection. Time only passes with `pass` and `until`. */
export async function openWorkflow() {
  vi.useFakeTimers();
  const onComplete = vi.fn<(name: string) => void>();
  const pages = { Workflow: { screen: createWorkflow({ onComplete }).getNavigator() } };
  const view = await renderPages(pages, 'Workflow', undefined, {
    beneath: ['DeviceSelection'],
    otherPages: ['RivuzeWebView'],
    providers: [OOBEContextProvider],
  });

  async function expectPairedWith(expected = band.accessory) {
    await until(() => onComplete.mock.calls.length > 0);
    expect(onComplete).toHaveBeenCalledWith(WorkflowName.pairing, {});
    expect(await getStoredAccessory()).toEqual(expected);
    expect(bluetooth.advertising()).not.toContainEqual(expected);
    expect(bluetooth.isScanning()).toBe(false);
  }
  return { ...view, onComplete, expectPairedWith };
}
