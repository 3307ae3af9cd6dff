import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { setUpProgress } from '#bedside/device';
import {
  hasUserSkippedStoredAccessoryPairing,
  setHasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import { registerBluetoothDeregistrationApiProvider } from '#connectivity/removal';
import { registerManifests } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, seeHome, startApplication } from '#simulator/testing';
import { RivuzeToastContextProvider } from '#ui/toasts';

import { createWorkflow } from '.';

const { band, bedside, build, devices, metrics, network, notifications, steps, storage } =
  simulatedPhone;

const CHOSEN = 'OOBEChosenDeviceName';
const ACCEPTED = 'OOBEDisclaimerAccepted';

/** Shows the page. Returns what was stored as the choice at each completion. */
async function show() {
  registerManifests([]);
  const choices: (string | null)[] = [];
  const onComplete = () => void choices.push(storage.get(CHOSEN));
  await renderPages(
    { W: { screen: createWorkflow({ onComplete }).getNavigator() } },
    'W',
    undefined,
    { providers: [RivuzeToastContextProvider] },
  );
  return choices;
}

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole('button', { name }));

test('a tester accepts the disclaimer, and the choice is stored before it is handed on', async () => {
  simulatedPhone.reset({ signedIn: true });
  const choices = await show();
  await press('I understand');
  await press(/with a screen/);

  await vi.waitFor(() => expect(choices).toEqual(['qzv']));
  expect(storage.get(ACCEPTED)).toBe('true');
  expect(screen.queryByRole('button', { name: /bedside/ })).toBeNull();
});

test('without a way back, both pages let the person sign out', async () => {
  simulatedPhone.reset({ signedIn: true });
  await show();
  await screen.findByRole('button', { name: 'Sign out' });
  await press('I understand');
  await screen.findByRole('heading', { name: 'Choose your device' });
  await screen.findByRole('button', { name: 'Sign out' });
});

test.each<[string, () => unknown]>([
  ["in the stores' build", () => build.setType('store')],
  ['once it is accepted', () => storage.set(ACCEPTED, 'true')],
  ['after a skipped pairing', () => setHasUserSkippedStoredAccessoryPairing(true)],
])('there is no disclaimer %s', async (_, prepare) => {
  await prepare();
  await show();
  await screen.findByRole('heading', { name: 'Choose your device' });
});

test('choosing a band takes back a skipped pairing', async () => {
  await setHasUserSkippedStoredAccessoryPairing(true);
  const choices = await show();
  await press(/without a screen/);

  await vi.waitFor(() => expect(choices).toEqual(['rossel']));
  expect(await hasUserSkippedStoredAccessoryPairing()).toBe(false);
});

test("a choice that can't be stored is told, and goes nowhere", async () => {
  storage.set(ACCEPTED, 'true');
  steps.refuse(`KeyValueStore.setItem ${CHOSEN}`);
  const choices = await show();
  await press(/without a screen/);

  await screen.findByText("That didn't work. Please choose again.");
  expect(choices).toEqual([]);
});

describe('with a band paired', () => {
  beforeEach(() => {
    simulatedPhone.reset({ paired: true });
    storage.set(ACCEPTED, 'true');
    registerBluetoothDeregistrationApiProvider();
  });

  test.each([
    [/with a screen/, 'qzv'],
    [/without a screen/, 'rossel'],
  ])('the band %s replaces it, after a question', async (row, name) => {
    const choices = await show();
    await press(row);
    await screen.findByText('Replace your Orvel Band?');
    await press('Remove and continue');

    await waitFor(() => expect(choices).toEqual([name]));
    expect([band.isPaired(), storage.get('StoredAccessory')]).toEqual([false, null]);
  });

  test('cancelling leaves all as it was', async () => {
    const choices = await show();
    await press(/with a screen/);
    await userEvent.click(await screen.findByText('Cancel'));

    await waitFor(() => expect(screen.queryByText('Replace your Orvel Band?')).toBeNull());
    expect([band.isPaired(), storage.get(CHOSEN), choices]).toEqual([true, null, []]);
  });

  test('a removal that fails keeps the band, and can be tried again', async () => {
    const choices = await show();
    await press(/with a screen/);
    network.goOffline();
    await press('Remove and continue');
    await screen.findByText(/Your device is still paired/);
    expect([band.isPaired(), storage.get(CHOSEN)]).toEqual([true, null]);

    network.goOnline();
    await waitFor(async () => {
      await userEvent.click(screen.getByRole('button', { name: 'Remove and continue' }));
      expect(screen.queryByText(/Your device is still paired/)).toBeNull();
    });

    await waitFor(() => expect(choices).toEqual(['qzv']));
    expect(metrics.values('AddOrChangeStoredAccessory', 'DeregistrationSuccess')).toEqual([0, 1]);
  });

  test('the band that this run has paired is kept', async () => {
    storage.set(CHOSEN, 'rossel');
    const choices = await show();
    await press(/without a screen/);

    await vi.waitFor(() => expect(choices).toEqual(['rossel']));
    expect(band.isPaired()).toBe(true);
  });
});

describe('with a bedside device in the account', () => {
  const addDevice = () => {
    devices.add();
    bedside.assistant.addAlarm('with music');
    storage.set(ACCEPTED, 'true');
  };
  beforeEach(() => {
    simulatedPhone.reset({ onboardingAt: 'device-selection' });
    addDevice();
  });

  test('who signs in again can go on with it, and with its alarms', async () => {
    notifications.setStatus('Authorized');
    await startApplication();
    await press(/^Orvel Solvy/);
    await press('Keep it and continue');

    await screen.findByRole('heading', { name: "You're all set" });
    expect(bedside.alarms()).toHaveLength(1);
    expect(storage.get('HasUserPairedOrvelSolvy')).toBe('true');
  });

  test('who signs in again can also replace it', async () => {
    await startApplication();
    await press(/^Orvel Solvy/);
    await press('Remove and continue');

    await screen.findByRole('heading', { name: 'Which side of the bed is yours?' });
    expect(devices.list()).toEqual([]);
  });

  test('who is past onboarding replaces it, and reads that its alarms go', async () => {
    simulatedPhone.reset({ onboardingAt: 'device-selection', onboarded: true });
    addDevice();
    await startApplication();
    await seeHome('Maya');
    const { navigateToOOBE } = await import('#onboarding/entry');
    await act(() => navigateToOOBE('ADD_OR_CHANGE_DEVICE'));
    await press(/^Orvel Solvy/);

    await screen.findByText(/its alarms are deleted/);
    await press('Remove and continue');
    await screen.findByRole('heading', { name: 'Which side of the bed is yours?' });
  });

  test('a touch by mistake leads back to the choice', async () => {
    await startApplication();
    await press(/^Orvel Solvy/);
    await press('Cancel');

    await press(/with a screen/);
    await waitFor(() => expect(storage.get(CHOSEN)).toBe('qzv'));
    expect(devices.list()).toHaveLength(1);
  });

  test('one whose set-up was stopped is set up to the end', async () => {
    const device = { serialNumber: 'S', advertisedName: 'Solvy', isInWifi: 'yes' } as const;
    await setUpProgress.write({ device, wakeUpTime: '07:00' });
    await startApplication();
    await press(/^Orvel Solvy/);
    await screen.findByRole('heading', { name: 'Which side of the bed is yours?' });
  });

  test('nobody waits for an account that is silent', async () => {
    steps.silence('DeviceInformationStore.refreshAndGetDevices');
    await startApplication();
    await press(/^Orvel Solvy/);
    await screen.findByText('Replace your Orvel Solvy?', undefined, { timeout: 8_000 });
  });
});
