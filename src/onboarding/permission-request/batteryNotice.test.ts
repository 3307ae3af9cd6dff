import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { startOnEmptyHome } from '#simulator/testing';

const { band, notifications, platform } = simulatedPhone;

const press = async (name: string | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name, busy: false }));
const notices = () => notifications.shown().map(({ title }) => title);

test("who allows Android's question in the set-up gets its tips", async () => {
  simulatedPhone.reset({ onboardingAt: 'permissions' });
  await startOnEmptyHome();
  await waitFor(() => notifications.answerPrompt(true));
  await press('Done');
  await waitFor(() => expect(notifications.pending()).not.toEqual([]));
});

test('who allows notifications in the set-up is told of a low battery, until that is switched off', async () => {
  simulatedPhone.reset({ onboardingAt: 'permissions' });
  platform.set('ios');
  await startOnEmptyHome();
  await press('Allow notifications');
  await waitFor(() => notifications.answerPrompt(true));
  await press('Done');

  await press('Settings', 'tab');
  await press(/^Notifications/);
  await screen.findByRole('switch', { name: 'Low battery', checked: true });
  act(() => band.setBattery(15));
  expect(notices()).toEqual(["Your band's battery is low"]);

  await press('Low battery', 'switch');
  await screen.findByRole('switch', { name: 'Low battery', checked: false, busy: false });
  notifications.dismiss('lowBatteryNotificationEnabled');
  act(() => band.setBattery(100));
  act(() => band.setBattery(15));
  expect(notices()).toEqual([]);
});
