import { expect, test } from 'vitest';

import { setHasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { simulatedPhone } from '#simulator/phone';

import {
  PAIRING_TUTORIAL_STORAGE_KEY,
  shouldShowPairingTutorialPage,
} from '../tutorial/tutorialFlag';
import {
  pairingPermissionCheck,
  shouldShowEnableBluetoothPage,
  shouldShowEnableBluetoothPermissionsPage,
  shouldShowEnableLocationPage,
} from './checks';

const { bluetooth, location, permissions, platform, storage } = simulatedPhone;

const neededPages = () =>
  Promise.all([
    shouldShowEnableBluetoothPage(),
    shouldShowEnableLocationPage(),
    shouldShowEnableBluetoothPermissionsPage(),
    shouldShowPairingTutorialPage(),
  ]);

test.each([
  [31, ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION']],
  [30, ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION']],
])('Android at API level %i asks for %j at once', async (version, names) => {
  platform.set('android', { version });
  permissions.set('bluetooth', 'denied');
  permissions.set('location', 'denied');

  const check = pairingPermissionCheck();
  await expect
    .poll(permissions.prompt.question)
    .toEqual(names.map((name) => `android.permission.${name}`));
  permissions.prompt.answer('granted');
  expect(await check).toEqual({ bluetoothPermissionsAllowed: true, bluetoothAccessAllowed: true });
});

test.each([
  ['one refusal', () => permissions.set('android.permission.BLUETOOTH_SCAN', 'never_ask_again')],
  ['location that is off', () => location.setEnabled(false)],
])('on Android %s is enough for a no', async (_, cause) => {
  cause();
  expect((await pairingPermissionCheck()).bluetoothPermissionsAllowed).toBe(false);
});

test.each([
  ['android', [true, true, true, true]],
  // Without the permission, iOS doesn't say that Bluetooth is off.
  ['ios', [false, false, true, true]],
] as const)(
  'with everything off %s needs %j, and nothing once pairing is skipped',
  async (name, needed) => {
    platform.set(name);
    bluetooth.turnOff();
    location.setEnabled(false);
    permissions.set('bluetooth', 'never_ask_again');
    expect(await neededPages()).toEqual(needed);

    await setHasUserSkippedStoredAccessoryPairing(true);
    expect(await neededPages()).toEqual([false, false, false, false]);
  },
);

test.each([
  ['true', false],
  ['1', false],
  ['0', true],
  ['""', true],
  ['{', true],
])('with the flag %s, the tutorial is needed: %s', async (flag, isNeeded) => {
  storage.set(PAIRING_TUTORIAL_STORAGE_KEY, flag);
  expect(await shouldShowPairingTutorialPage()).toBe(isNeeded);
});
