import { expect, test } from 'vitest';

import { ANDROID_PERMISSIONS, Location, NativePermissions } from '#native';
import { simulatedPhone } from '#simulator/phone';

const { permissions } = simulatedPhone;
const { ACCESS_FINE_LOCATION, BLUETOOTH_SCAN, READ_CONTACTS } = ANDROID_PERMISSIONS;

test('one prompt asks for all that is still open, and for nothing else', async () => {
  permissions.set('location', 'denied');
  permissions.set('phoneCalls', 'never_ask_again');

  const request = NativePermissions.requestMultiple([
    BLUETOOTH_SCAN,
    ACCESS_FINE_LOCATION,
    READ_CONTACTS,
  ]);
  expect(permissions.prompt.question()).toEqual([ACCESS_FINE_LOCATION]);
  permissions.prompt.answer('granted');

  expect(await request).toEqual({
    [BLUETOOTH_SCAN]: 'granted',
    [ACCESS_FINE_LOCATION]: 'granted',
    [READ_CONTACTS]: 'never_ask_again',
  });
  expect(await Location.isLocationAuthorized()).toBe(true);
});

test('the prompt closes when the application is killed, and grants nothing', () => {
  void NativePermissions.requestMultiple([READ_CONTACTS]);
  expect(permissions.prompt.isOpen()).toBe(true);

  simulatedPhone.kill();

  expect(permissions.prompt.isOpen()).toBe(false);
  expect(permissions.statusOf('phoneCalls')).toBe('denied');
});
