import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { hasPermission, promptForPermission } from './permissions';

const { permissions, platform, steps } = simulatedPhone;

test.each(['android', 'ios'] as const)('on %s a refusal of the camera is final', async (name) => {
  platform.set(name);
  expect(await hasPermission('camera')).toBe('denied');

  const granted = promptForPermission('camera');
  await expect.poll(() => permissions.prompt.isOpen()).toBe(true);
  permissions.prompt.answer('granted');
  expect(await granted).toBe(true);
  expect(await hasPermission('camera')).toBe('authorized');

  permissions.set('camera', 'never_ask_again');
  expect(await promptForPermission('camera')).toBe(false);
});

test.each([
  [28, 'denied'],
  [29, 'authorized'],
  [34, 'authorized'],
])('Android %i lets nobody ask in vain before photos are saved', async (version, answer) => {
  platform.set('android', { version });
  expect(await hasPermission('camera_roll')).toBe(answer);
});

test('a phone that fails to answer has not granted anything', async () => {
  steps.refuse('Permissions.requestMultiple');
  expect(await promptForPermission('camera')).toBe(false);
});
