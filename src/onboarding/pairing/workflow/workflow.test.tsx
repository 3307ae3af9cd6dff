import { beforeEach, describe, expect, test } from 'vitest';

import { setHasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { simulatedPhone } from '#simulator/phone';

import {
  isShown,
  openWorkflow,
  pass,
  PLATFORMS,
  preparePhone,
  press,
  see,
  TUTORIAL_KEY,
  until,
} from '../pairing.fixtures';

const { alerts, appState, band, bluetooth, location, network, permissions, steps, storage } =
  simulatedPhone;

describe.each(PLATFORMS)('on %s', (platform) => {
  beforeEach(() => preparePhone(platform));

  test('Bluetooth is asked for, then comes the tutorial, and only once', async () => {
    bluetooth.turnOff();
    storage.set(TUTORIAL_KEY, '{');
    const { expectPairedWith } = await openWorkflow();

    await press('Next');
    expect(alerts.current()?.message).toMatch(/still off/);
    alerts.press('OK');
    bluetooth.turnOn();

    await see('Get your band ready');
    await press('Next');
    await expectPairedWith();
    expect(storage.get(TUTORIAL_KEY)).toBe('true');
  });

  test('Bluetooth that is turned off during the scan is asked for', async () => {
    band.leaveReach();
    const { expectPairedWith } = await openWorkflow();
    await until(bluetooth.isScanning);

    bluetooth.turnOff();
    await see('Turn on Bluetooth');
    bluetooth.turnOn();
    band.enterReach();
    await expectPairedWith();
  });

  test('a refused permission holds the way until the settings grant it', async () => {
    permissions.set('bluetooth', 'denied');
    permissions.prompt.answerAutomatically('never_ask_again');
    const { expectPairedWith } = await openWorkflow();

    await see('Allow Bluetooth');
    await press('Next');
    alerts.press('Open settings');
    await until(appState.otherApplication);
    expect(bluetooth.isScanning()).toBe(false);

    permissions.set('bluetooth', 'granted');
    appState.set('active');
    await press('Next');
    await expectPairedWith();
  });
});

describe('on Android', () => {
  beforeEach(() => preparePhone('android'));

  test('location is switched on, and then allowed', async () => {
    location.setEnabled(false);
    location.setAuthorized(false);
    const { expectPairedWith } = await openWorkflow();

    await press('Next');
    expect(alerts.current()?.message).toMatch(/Location is still off/);
    alerts.press('OK');
    location.setEnabled(true);

    // Whoever shares the approximate location has refused the precise one.
    await press('Next');
    permissions.prompt.answer('denied');
    await until(alerts.current);
    expect(alerts.current()?.message).toMatch(/precise location/);
    alerts.press('OK');
    await press('Next');
    permissions.prompt.answer('granted');
    await expectPairedWith();
  });

  test('the start waits for the network, and then moves on by itself', async () => {
    network.goOffline();
    const { expectPairedWith } = await openWorkflow();
    await pass(5000);
    expect(isShown(/Pair your/)).toBe(false);

    network.goOnline();
    await expectPairedWith();
  });

  test('a tutorial whose flag is not written keeps nobody', async () => {
    storage.set(TUTORIAL_KEY, 'false');
    steps.refuse(`KeyValueStore.setItem ${TUTORIAL_KEY}`);
    const { expectPairedWith } = await openWorkflow();
    await press('Next');
    await expectPairedWith();
  });

  test('who has skipped pairing sees none of its pages', async () => {
    bluetooth.turnOff();
    await setHasUserSkippedStoredAccessoryPairing(true);
    const { onComplete } = await openWorkflow();
    await until(() => onComplete.mock.calls.length);
    expect(isShown('Turn on Bluetooth')).toBe(false);
  });
});
