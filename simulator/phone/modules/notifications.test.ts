import { expect, test } from 'vitest';

import { NativeNotifications, NativeRemoteNotifications, onAppStateChange } from '#native';

import { simulatedPhone } from '../simulatedPhone';

const { clock, notifications, remoteNotifications } = simulatedPhone;

const MINUTE_MS = 60_000;

async function schedule(id: string, title: string, minutes: number) {
  NativeNotifications.scheduleNotification(
    { id, title, body: '', notificationInfo: null },
    { scheduledDateTimeEpochMs: String(Date.now() + minutes * MINUTE_MS) },
  );
  await expect.poll(() => notifications.pending().some((one) => one.title === title)).toBe(true);
}

const shownTitles = () => notifications.shown().map(({ title }) => title);

test('a notice replaces one of the same id, be that pending or shown', async () => {
  notifications.setStatus('Authorized');
  await schedule('1', 'Never seen', 1);
  await schedule('1', 'First', 2);
  await schedule('2', 'Other', 3);
  clock.jump(5 * MINUTE_MS);
  await schedule('1', 'Second', 1);
  expect(shownTitles()).toEqual(['Other', 'First']);

  clock.jump(5 * MINUTE_MS);
  expect(shownTitles()).toEqual(['Second', 'Other']);
});

test('a notice that comes due without permission is lost', async () => {
  await schedule('1', 'Too early', 1);
  await schedule('2', 'In time', 10);
  clock.jump(5 * MINUTE_MS);
  notifications.setStatus('Authorized');
  clock.jump(10 * MINUTE_MS);

  expect(shownTitles()).toEqual(['In time']);
});

test.each([
  [true, 'Authorized'],
  [false, 'Denied'],
])('the prompt is shown once, and its answer %s stands', async (isAllowed, status) => {
  const answer = NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
  await expect.poll(notifications.isPromptOpen).toBe(true);
  notifications.answerPrompt(isAllowed);

  expect(await answer).toBe(isAllowed);
  expect(await NativeNotifications.getNotificationAuthorizationStatus()).toBe(status);
  expect(await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt()).toBe(isAllowed);
});

test('going to the settings and back takes the application through the background', async () => {
  const states: string[] = [];
  const stopListening = onAppStateChange((state) => states.push(state));

  NativeNotifications.goToOSNotificationSettings();
  await expect.poll(notifications.isSettingsPageOpen).toBe(true);
  notifications.leaveSettingsPage();
  stopListening();

  expect(states).toEqual(['background', 'active']);
  expect(notifications.isSettingsPageOpen()).toBe(false);
});

test('the push endpoint can be missing, and so can the operation', async () => {
  expect(await NativeRemoteNotifications.getEndpointId?.()).toBe('simulated-endpoint');
  remoteNotifications.setEndpointId(null);
  expect(await NativeRemoteNotifications.getEndpointId?.()).toBeNull();
  remoteNotifications.setHasGetEndpointId(false);
  expect(NativeRemoteNotifications.getEndpointId).toBeUndefined();
});
