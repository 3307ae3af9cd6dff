/*
 * Runs the application on a simulated phone, and checks when a sync opens the page for a lost
 * device. Each case goes through `sync`, which waits for home, changes the phone's state and then
 * sends the precheck signal. The `presented` counter tells whether the page was opened.
 */
import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import type { UiSyncSignal } from '#connectivity/sync';
import { simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

const { band, devices, metrics, network, storage } = simulatedPhone;

type Precheck = Extract<UiSyncSignal, { type: 'PRECHECK_START_SIGNAL' }>;
/**
 * Derived from the bus's own signal type, so a reason that the bus doesn't know fails to compile.
 */
type Reason = Precheck['payload']['syncStartReason'];

const BEDSIDE_FLAG = 'HasUserPairedOrvelSolvy';

/** Starts on home, removes the bedside device from the account, and then starts a sync. */
async function sync(syncStartReason: Reason, change?: () => unknown) {
  simulatedPhone.reset({ onboarded: true });
  const [application, { OrvelUiSyncEventBus }] = await launch(() =>
    Promise.all([import('#app'), import('#connectivity/sync')]),
  );
  runApplication(application);
  await screen.findByRole('tablist');
  await settle();

  // The flag is set after home has settled, and `change` runs after it, so that a case can
  // overwrite it, as the one without a paired device does.
  storage.set(BEDSIDE_FLAG, 'true');
  change?.();
  const payload = { type: 'PRECHECK_START_SIGNAL', payload: { syncStartReason } } as const;
  async function beginSync() {
    OrvelUiSyncEventBus.send({ type: 'REPORT_STAGE', payload });
    await settle();
  }
  await beginSync();
  // Returned so that a test can send the same signal again to the running application, without a
  // reset.
  return beginSync;
}

async function settle() {
  // The check is loaded by a dynamic import when it first runs, so imports are awaited first. The
  // 200 ms then leave time for its asynchronous conditions and the navigation.
  await act(() => vi.dynamicImportSettled());
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
}

test.each(['APP_FOREGROUNDED', 'PULL_TO_REFRESH'] as const)(
  'at %s, who has lost the bedside device is led to set one up',
  async (reason) => {
    const syncAgain = await sync(reason);

    await userEvent.click(await screen.findByRole('button', { name: 'Set up a device' }));
    await settle();
    await screen.findByTestId('onboarding');
    // Another sync doesn't close the onboarding that has begun.
    await syncAgain();
    await screen.findByTestId('onboarding');
    // Two syncs have run, but the count is 1, so the second check stopped before it navigated.
    expect(metrics.values('presented', 'Count')).toEqual([1]);
  },
);

// The first row differs by its reason, which the registered actor ignores. The others use a reason
// that it accepts, and each changes one thing that the check depends on.
test.each<[string, Reason, (() => unknown)?]>([
  ['nobody has started the sync', 'ACCESSORY_CONNECTED'],
  ['no bedside device was ever paired', 'PULL_TO_REFRESH', () => storage.set(BEDSIDE_FLAG, '')],
  ['it is still there', 'PULL_TO_REFRESH', () => devices.add()],
  ['there is a band', 'PULL_TO_REFRESH', () => band.pair()],
  ["the account's devices can't be fetched", 'PULL_TO_REFRESH', () => network.goOffline()],
  [
    'pairing was skipped',
    'PULL_TO_REFRESH',
    () => storage.set('HasUserSkippedStoredAccessoryPairing', 'true'),
  ],
  [
    'an onboarding is under way',
    'PULL_TO_REFRESH',
    () => storage.set('oobe:hasUserCompletedLastOobe', 'FALSE'),
  ],
])('nothing shows when %s', async (_what, reason, change) => {
  await sync(reason, change);
  expect(metrics.values('presented', 'Count')).toEqual([]);
});
