import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { permissionsGrantedForBluetooth, requestBluetoothPermissions } from '..';

const { permissions, platform } = simulatedPhone;

test.each([
  ['android', 31, 'location', true, true],
  ['android', 31, 'android.permission.BLUETOOTH_CONNECT', false, false],
  ['android', 30, 'bluetooth', true, true],
  ['android', 30, 'location', true, true],
  ['ios', 17, 'bluetooth', false, true],
] as const)(
  'on %s %i with %s refused for good: granted %s, and asking gives %s',
  async (name, version, refused, isGranted, answer) => {
    platform.set(name, { version });
    permissions.set(refused, 'never_ask_again');

    expect(await permissionsGrantedForBluetooth()).toBe(isGranted);
    expect(await requestBluetoothPermissions()).toBe(answer);
  },
);

test('the person is asked, and what they grant holds', async () => {
  permissions.set('bluetooth', 'denied');
  permissions.prompt.answerAutomatically('granted');

  expect(await requestBluetoothPermissions()).toBe(true);
  expect(await permissionsGrantedForBluetooth()).toBe(true);
});
