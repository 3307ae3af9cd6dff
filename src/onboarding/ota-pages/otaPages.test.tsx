import { act, fireEvent, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { keepOnboardingStack } from '#onboarding/entry';
import { isOtaRunning, oobeOtaManager, startOtaIfNotYetStarted } from '#onboarding/ota';
import { FeatureGateContext } from '#platform/configuration';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createWorkflow } from '.';

const { appState, band, metrics, storage } = simulatedPhone;

const HOP_MS = 9000;
const RESTART_ADVICE = 'Restart your band';
const BRING_CLOSER = 'Bring your Band closer';

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const shows = (name: string) => screen.queryByRole('heading', { name }) !== null;
const counted = (metric: string) => metrics.values('otaCheck', metric);

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(500);
}

/**
 * Shows the page, a second after the check has begun. With firmware 100 the first hop is required,
 * and with 110 it's optional.
 */
async function show(firmware: number, prepare?: () => unknown, treatment = 'T1') {
  simulatedPhone.reset({ paired: true });
  band.setFirmware(firmware);
  prepare?.();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  onTestFinished(oobeOtaManager.reset);

  const gates = { treatmentData: { OOBEOTADeviceSpecificContent: treatment } };
  const Gates = ({ children }: PropsWithChildren) => (
    <FeatureGateContext value={gates}>{children}</FeatureGateContext>
  );
  const onComplete = vi.fn();
  const pages = { Workflow: { screen: createWorkflow({ onComplete }).getNavigator() } };
  vi.useFakeTimers();
  const view = await renderPages(pages, 'Workflow', undefined, {
    keepsStore: true,
    providers: [Gates],
    otherPages: ['SettingsHelpPage'],
  });

  void startOtaIfNotYetStarted();
  await pass(1000);
  return { ...view, onComplete };
}

describe('a forced update', () => {
  test('asks for charging, goes on by itself, and completes once', async () => {
    const { onComplete } = await show(100, () => band.setBattery(10));
    expect(shows('Charge your Band')).toBe(true);

    band.setBattery(10, 'CHARGING');
    await pass(500);
    expect(shows('Updating your Band')).toBe(true);

    await pass(2 * HOP_MS);
    expect(shows('All up to date')).toBe(true);
    expect(onComplete.mock.calls).toEqual([['OnboardingOtaWorkflow', {}]]);
    expect(counted('ForcedEndToEndOtaSuccess')).toEqual([1]);
  });

  test.each([
    ['T2', 'Vistel', 3],
    ['C', 'Device', 4],
  ])('has the charging help of %s, which leads to more', async (treatment, name, points) => {
    const { pageInFront } = await show(100, () => band.setBattery(10), treatment);
    expect(shows(`Charge your ${name}`)).toBe(true);

    await press('Get help');
    expect(screen.getAllByRole('listitem')).toHaveLength(points);
    await press('More help');
    expect(pageInFront().name).toBe('SettingsHelpPage');
    expect(screen.queryByText('How to charge')).toBeNull();
  });

  test('waits for a band that is out of reach, and goes on by itself', async () => {
    const { onComplete } = await show(100);
    band.leaveReach();
    await pass(5 * 60_000);
    expect(shows(BRING_CLOSER)).toBe(true);
    expect(shows(RESTART_ADVICE)).toBe(false);

    band.enterReach();
    await pass(4 * HOP_MS);
    expect(onComplete).toHaveBeenCalledOnce();
    expect(counted('FailureSuggestRebootViewShown')).toEqual([]);
  });

  test('advises a restart for a band that is near and silent, and for one that is lost each time', async () => {
    await show(100);
    band.leaveReach();
    await pass(500);
    await press("It's near my phone");
    expect(shows(RESTART_ADVICE)).toBe(true);
    band.enterReach();
    await pass(4000);
    expect(shows(RESTART_ADVICE)).toBe(false);

    for (let time = 0; time < 3; time += 1) {
      band.dropConnection();
      await pass(500);
      expect(shows(BRING_CLOSER)).toBe(true);
      await pass(3500);
    }
    expect(shows(RESTART_ADVICE)).toBe(true);
  });

  test('advises a restart after a failure, then a reset, and can be tried again or paired again', async () => {
    const toStart = vi.fn();
    onTestFinished(keepOnboardingStack(toStart));
    await show(100, () => band.failNextTransfer());
    await pass(HOP_MS);
    expect(shows(RESTART_ADVICE)).toBe(true);

    band.failNextTransfer();
    fireEvent.click(screen.getByTestId('bottom-sheet-backdrop'));
    await pass(HOP_MS);
    expect(shows('Reset your Band')).toBe(true);

    band.failNextTransfer();
    await press('Try again');
    expect(shows('Updating your Band')).toBe(true);
    await pass(HOP_MS);
    await press('Pair again');
    await act(() => vi.dynamicImportSettled());
    await pass(500);
    expect(toStart).toHaveBeenCalledOnce();
    expect(storage.get('StoredAccessory')).toBeNull();
  });

  test('gives up on a transfer that hangs, but not in the background', async () => {
    await show(100, () => band.silence('Completed'));
    act(() => appState.set('background'));
    await pass(20 * 60_000);
    expect(shows(RESTART_ADVICE)).toBe(false);

    act(() => appState.set('active'));
    await pass(500);
    expect(shows(RESTART_ADVICE)).toBe(true);
  });

  test('is looked after by the timer', async () => {
    await show(100, () => band.silence('Completed'));
    await pass(15 * 60_000);
    expect(shows(RESTART_ADVICE)).toBe(true);
  });
});

describe('an optional update', () => {
  test('that is postponed moves on, and finishes in the background', async () => {
    const { onComplete, unmount } = await show(110);
    await press('Update later');
    expect(onComplete).toHaveBeenCalledOnce();
    expect(isOtaRunning()).toBe(true);

    unmount();
    await pass(HOP_MS);
    expect([isOtaRunning(), band.state().firmware]).toEqual([false, 120]);
    expect(metrics.values('oobeOTAOptionalHopCompletedAfterSkip', 'Count')).toEqual([1]);
  });

  test('never advises a reset, and can still be postponed', async () => {
    const { onComplete } = await show(110, () => band.failNextTransfer());
    await press('Update now');
    expect(storage.get('OobeOptionalOtaAccepted')).toBe('true');
    await pass(HOP_MS);
    band.failNextTransfer();
    await press('Try again');
    await pass(HOP_MS);

    expect(counted('OptionalOtaError')).toEqual([1, 1]);
    await press('Update later');
    expect(onComplete).toHaveBeenCalledOnce();
  });

  test("that was accepted before a restart isn't offered again, until it is done", async () => {
    await show(110, () => storage.set('OobeOptionalOtaAccepted', 'true'));
    expect(shows('Updating your Band')).toBe(true);

    await pass(HOP_MS);
    expect(storage.get('OobeOptionalOtaAccepted')).toBe('false');
  });
});
