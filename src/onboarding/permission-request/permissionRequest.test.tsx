import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  commonSetAccessory,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import type { Accessory } from '#native';
import { WorkflowName } from '#onboarding/progress';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createWorkflow } from '.';

const { band, metrics, notifications, platform, steps, storage } = simulatedPhone;

const TAPPED = 'allowNotificationTappedInOOBE';
const LOW_BATTERY = 'lowBatteryNotificationEnabled';

async function show(
  prepare: () => unknown = () => {},
  accessory: Accessory | null = band.accessory,
) {
  platform.set('ios');
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  dispatch(commonSetAccessory(accessory));
  prepare();
  const onComplete = vi.fn();
  const pages = { W: { screen: createWorkflow({ onComplete }).getNavigator() } };
  await renderPages(pages, 'W', undefined, { keepsStore: true });
  return () =>
    vi.waitFor(() => expect(onComplete.mock.calls).toEqual([[WorkflowName.permissionRequest]]));
}

const press = async (name: string) => userEvent.click(await screen.findByText(name));

test.each<[string, () => unknown]>([
  ['on Android 12', () => platform.set('android', { version: 32 })],
  ['when notifications are allowed', () => notifications.setStatus('Authorized')],
  ['a second time', () => storage.set(TAPPED, 'true')],
  [
    "when the phone doesn't tell",
    () => steps.refuse('NotificationsModule.getNotificationAuthorizationStatus'),
  ],
])('nothing is asked %s', async (_, prepare) => {
  const expectCompletion = await show(prepare);
  await expectCompletion();
  expect(screen.queryByText('Allow notifications')).toBeNull();
});

test.each([true, false])("Android's own question comes without a page: %s", async (answer) => {
  const expectCompletion = await show(() => platform.set('android'));
  await vi.waitFor(() => notifications.answerPrompt(answer));
  await expectCompletion();
  expect(screen.queryByText('Allow notifications')).toBeNull();
});

test("allowing opens the phone's own question, and any answer goes on", async () => {
  const expectCompletion = await show(() => storage.set(TAPPED, '{'));
  await press('Allow notifications');
  await vi.waitFor(() => notifications.answerPrompt(false));

  await expectCompletion();
  expect([storage.get(TAPPED), notifications.isSettingsPageOpen()]).toEqual(['true', false]);
  expect(storage.get(LOW_BATTERY)).toBeNull();
  expect(metrics.values('oobeBatteryNotificationsEnabled', 'Count')).toEqual([1]);
});

test("after an earlier refusal, allowing opens the phone's settings", async () => {
  const expectCompletion = await show(() => notifications.setStatus('Denied'));
  await press('Allow notifications');

  await expectCompletion();
  expect(notifications.isSettingsPageOpen()).toBe(true);
  expect(storage.get(LOW_BATTERY)).toBe('true');
});

test('"Not now" asks the phone nothing, and is asked again in a later run', async () => {
  const expectCompletion = await show();
  await press('Not now');

  await expectCompletion();
  expect([storage.get(TAPPED), notifications.isPromptOpen()]).toEqual([null, false]);
});

test('without a band nothing is said of a battery', async () => {
  const expectCompletion = await show(() => {}, null);
  await screen.findByText(/ideas for what you haven't tried yet/);
  expect(screen.queryByText(/battery/)).toBeNull();
  await press('Allow notifications');
  await vi.waitFor(() => notifications.answerPrompt(true));

  await expectCompletion();
  expect(storage.get(LOW_BATTERY)).toBeNull();
});
