import { expect, test } from 'vitest';

import { ANDROID_PERMISSIONS, Location, NativePermissions } from '#native';
import { simulatedPhone } from '#simulator/phone';

const { permissions, platform } = simulatedPhone;
const {
  ACCESS_COARSE_LOCATION,
  ACCESS_FINE_LOCATION,
  BLUETOOTH_SCAN,
  READ_CONTACTS,
  WRITE_EXTERNAL_STORAGE,
} = ANDROID_PERMISSIONS;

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

test.each([
  [31, [ACCESS_FINE_LOCATION], 'denied'],
  [31, [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION], 'granted'],
  [34, [ACCESS_FINE_LOCATION], 'granted'],
])('Android %i, asked for %j, answers "%s"', async (version, asked, result) => {
  platform.set('android', { version });
  permissions.set('location', 'denied');
  permissions.prompt.answerAutomatically('granted');

  const results = await NativePermissions.requestMultiple(asked);
  expect(results[ACCESS_FINE_LOCATION]).toBe(result);
});

test('iOS asks once for the camera', async () => {
  platform.set('ios');
  expect(await NativePermissions.hasPermission('camera')).toBe('undetermined');

  const request = NativePermissions.promptForPermission('camera');
  permissions.prompt.answer('denied');

  expect(await request).toBe(false);
  expect(await NativePermissions.hasPermission('camera')).toBe('denied');
  expect(await NativePermissions.promptForPermission('camera')).toBe(false);
});

test.each([
  [28, 'granted'],
  [34, 'never_ask_again'],
])('Android %i answers the request for external storage with "%s"', async (version, result) => {
  platform.set('android', { version });
  permissions.prompt.answerAutomatically('granted');

  const results = await NativePermissions.requestMultiple([WRITE_EXTERNAL_STORAGE]);
  expect(results).toEqual({ [WRITE_EXTERNAL_STORAGE]: result });
});

test('the prompt closes when the application is killed, and grants nothing', () => {
  void NativePermissions.requestMultiple([READ_CONTACTS]);
  expect(permissions.prompt.isOpen()).toBe(true);

  simulatedPhone.kill();

  expect(permissions.prompt.isOpen()).toBe(false);
  expect(permissions.statusOf('phoneCalls')).toBe('denied');
});
