import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { openSettings, press } from '../settings.fixtures';

const { analytics, appState, bandWithScreen, notifications, permissions, steps, storage } =
  simulatedPhone;

const atRest = (name: string, checked: boolean) =>
  screen.findByRole('switch', { name, checked, busy: false });
const flip = (name: string) => press(name, 'switch');
const comeBack = () => act(async () => appState.set('active'));
const permissionEvents = () =>
  analytics
    .events('system_permission_notifications_allow')
    .map(({ attributes }) => attributes.setting_enabled);

async function openNotifications() {
  await openSettings();
  await press(/^Notifications/);
  await screen.findByText('Low battery');
}

describe("the phone's notifications", () => {
  beforeEach(() => simulatedPhone.reset({ paired: true }));

  test('those that are forbidden wait, however often the person returns without allowing them', async () => {
    notifications.setStatus('Denied');
    await openNotifications();
    for (const name of ['Low battery', 'Battery charged']) {
      await flip(name);
      await userEvent.click(
        await screen.findByTestId('notificationSettingsModalDeviceSettingsButton'),
      );
      await comeBack();
      await atRest(name, false);
    }

    act(() => appState.set('background'));
    notifications.setStatus('Authorized');
    await comeBack();
    await atRest('Low battery', true);
    await atRest('Battery charged', true);
    expect(storage.get('lowBatteryNotificationEnabled')).toBe('true');
    expect(permissionEvents()).toEqual(['0', '0', '1']);
  });

  test.each([
    [true, ['1']],
    [false, ['0']],
  ])("the first prompt's answer decides: %s", async (isAllowed, events) => {
    await openNotifications();
    await flip('Time to move');
    await waitFor(() => notifications.answerPrompt(isAllowed));

    await atRest('Time to move', isAllowed);
    expect(permissionEvents()).toEqual(events);
  });

  test("one that is on doesn't read so while the phone forbids them all", async () => {
    notifications.setStatus('Denied');
    await openNotifications();
    await atRest('Feature discovery', false);
    await screen.findByText('Allow notifications on your phone');
    await flip('Feature discovery');
    await userEvent.click(
      await screen.findByTestId('notificationSettingsModalDeviceSettingsButton'),
    );
    notifications.setStatus('Authorized');
    await comeBack();

    await atRest('Feature discovery', true);
    expect(screen.queryByText('Allow notifications on your phone')).toBeNull();
    await flip('Feature discovery');
    await atRest('Feature discovery', false);
    expect(storage.get('featureDiscoveryNotificationEnabled')).toBe('false');
  });

  test("one that can't be stored moves back", async () => {
    notifications.setStatus('Authorized');
    await openNotifications();
    storage.setFailing(true);
    await flip('Battery charged');

    await screen.findByText("That change couldn't be saved. Try again.");
    await atRest('Battery charged', false);
  });
});

describe("the band's", () => {
  beforeEach(() => {
    simulatedPhone.reset({ onboarded: true });
    bandWithScreen.pair();
  });

  test.each([
    ['granted', true],
    ['denied', false],
  ] as const)('calls: a permission that is %s ends the spinner', async (answer, isOn) => {
    permissions.prompt.answerAutomatically(answer);
    await openNotifications();
    await flip('Phone calls');
    await press('Allow');
    if (!isOn) {
      await screen.findByText(/^Enable permissions to display phone call/);
      await userEvent.click(screen.getByText(/^close$/i));
    }

    await atRest('Phone calls', isOn);
    expect(bandWithScreen.isSwitchedOn('PHONE_CALLS_V1')).toBe(isOn);
  });

  test('calls that the band switches on during the question stay on', async () => {
    permissions.prompt.answerAutomatically('granted');
    await openNotifications();
    await flip('Phone calls');
    await screen.findByRole('dialog');
    await act(async () => bandWithScreen.changeSetting('PHONE_CALLS_V1', true));
    await press('Allow');

    await atRest('Phone calls', true);
    expect(bandWithScreen.isSwitchedOn('PHONE_CALLS_V1')).toBe(true);
  });

  test('calls that have lost their permission say so, and can be switched off', async () => {
    bandWithScreen.changeSetting('PHONE_CALLS_V1', true);
    await openNotifications();
    await screen.findByText('Allow access to your calls');

    await flip('Phone calls');
    await atRest('Phone calls', false);
    expect(screen.queryByText('Allow access to your calls')).toBeNull();
  });

  test('after a start without the band they are as it last told, and say why they are grey', async () => {
    bandWithScreen.changeSetting('PHONE_CALLS_V1', true);
    bandWithScreen.changeSetting('TEXT_MESSAGES_V1', true);
    await openSettings();
    await screen.findByRole('button', { name: /^Notifications, 2 of 7/ });
    bandWithScreen.leaveReach();
    await openNotifications();

    await atRest('Phone calls', true);
    await atRest('Media controls', false);
    await screen.findByRole('button', { name: 'Text messages, On' });
    expect(screen.getAllByText('Connect your band to change this')).toHaveLength(2);
  });

  test.each([true, false])("media: access given in the phone's settings: %s", async (isGiven) => {
    await openNotifications();
    await flip('Media controls');
    const opening = steps.stopAfter('NotificationAccess.openSettings');
    await press('Go to settings');
    await opening.reached;
    permissions.setNotificationAccess(isGiven);
    await comeBack();
    opening.goOn();

    await atRest('Media controls', isGiven);
  });

  test.each([
    ['a write that fails', true, () => bandWithScreen.refuse('setAccessorySetting')],
    ["settings that don't open", false, () => steps.refuse('NotificationAccess.openSettings')],
  ])('media: %s ends the spinner', async (_, hasAccess, fail) => {
    permissions.setNotificationAccess(hasAccess);
    await openNotifications();
    fail();
    await flip('Media controls');
    if (!hasAccess) await press('Go to settings');

    await atRest('Media controls', false);
  });
});
