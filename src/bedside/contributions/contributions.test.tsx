import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { FunctionComponent } from 'react';
import { Subject } from 'rxjs';
import { beforeEach, expect, test } from 'vitest';

import { storeNocturoSettings } from '#bedside';
import {
  getNocturoPositionReminderSettingValue,
  nocturoNotificationSettingsCountBehaviorSubject as counts,
  togglePositionReminder,
} from '#bedside/device';
import {
  deviceInformationHandler,
  emitDeviceAddedEvent,
  emitDeviceRemovedEvent,
  initializeDeviceInformationHandler,
  initializeWifiConnectionStatusProvider,
  type DeviceIdentifier,
} from '#connectivity/devices';
import {
  DeviceErrorBanners,
  registerSettingsWidgets,
  SettingsManager,
  SettingsMenu,
  SettingsSlot,
  ToggleWidget,
} from '#settings/framework';
import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { registerContributions } from './registerContributions';

const { clock, devices, links, network, notifications } = simulatedPhone;
const syncs = new Subject<void>();

registerSettingsWidgets([]);
registerContributions();
initializeWifiConnectionStatusProvider((step) => syncs.subscribe(step));

let device: DeviceIdentifier;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  notifications.setStatus('Authorized');
  device = devices.add();
  // After this time, the device's lamp is registered.
  clock.jump(5000);
});

const OTHER_PAGES = ['NocturoTipsAndTricks', 'NocturoQuickStartGuidePage', 'SettingsHelpPage'];
const show = (Page: FunctionComponent) =>
  renderPages({ Page: { screen: Page } }, 'Page', undefined, { otherPages: OTHER_PAGES });

const showSlot = (pageId: string, slotName: string) =>
  show(() => (
    <ToggleWidget.Context value={{ beforeValueChange: () => true, storeNocturoSettings }}>
      <SettingsMenu pageId={pageId}>
        <SettingsSlot slotName={slotName} />
      </SettingsMenu>
    </ToggleWidget.Context>
  ));

async function press(name: string | RegExp, role = 'button') {
  const found = await screen.findByRole(role, { name });
  await act(async () => void fireEvent.click(found));
}

test('the reminder is switched on and off from the notification settings', async () => {
  await showSlot('NotificationsSettingPage', 'NocturoNotificationsSettingSlot');
  await screen.findByText('Device Status');
  await press(/^Position reminder/, 'switch');
  await waitFor(() => expect(notifications.pending()).toHaveLength(4));
  await press(/^Position reminder/, 'switch');
  await waitFor(() => expect(notifications.pending()).toEqual([]));
});

test('its notifications are counted as soon as it comes, and no more once it has gone', async () => {
  const visible: number[] = [];
  const subscription = counts.subscribe((counted) => visible.push(counted.visible));
  emitDeviceAddedEvent(device.namespace, device.identifier);
  await waitFor(() => expect(visible.at(-1)).toBe(1));
  devices.remove();
  emitDeviceRemovedEvent(device.namespace, device.identifier);
  await waitFor(() => expect(visible.at(-1)).toBe(0));
  subscription.unsubscribe();
});

test('a phone that shows no notices ends the reminder, whatever devices there are', async () => {
  await togglePositionReminder();
  devices.remove();
  notifications.setStatus('Denied');
  await showSlot('NotificationsSettingPage', 'NocturoNotificationsSettingSlot');

  expect(screen.queryByText('Device Status')).toBeNull();
  await waitFor(async () => expect(await getNocturoPositionReminderSettingValue()).toBe(false));
});

test('the voice assistant opens at what it can do with the device', async () => {
  await showSlot('SayraPrivacyPage', 'NocturoSayraSettingsSlot');
  for (const name of [/^Smart Alarm/, /^Bedtime routine/]) await press(name);
  expect(links.opened()).toEqual([
    expect.stringContaining('alarms'),
    expect.stringContaining('behaviorId=bedtime'),
  ]);
  await waitFor(async () => {
    await press(/^Smart light/);
    expect(links.opened().at(-1)).toMatch(new RegExp(`/${device.identifier}$`, 'i'));
  });
});

test.each([
  ['TipsAndTricksDevicesSelectionPage', 'TipsAndTricksDevices', 'NocturoTipsAndTricks'],
  [
    'QuickStartGuideDeviceSelectionPage',
    'QuickStartGuideDeviceSelectionSlot',
    'NocturoQuickStartGuidePage',
  ],
])('%s offers the device', async (pageId, slotName, target) => {
  const slot = { pageId, slotName };
  const { registerPlacement, requestAllChannels } = SettingsManager.getInstance();
  const callback = () => requestAllChannels(slot);
  registerPlacement(pageId, slotName, {
    placementProviderName: 'Page',
    strategy: { type: 'callback', callback },
  });

  const { pageInFront } = await showSlot(pageId, slotName);
  await press('Orvel Solvy');
  expect(pageInFront().name).toBe(target);
  devices.remove();
  expect(await callback()).toEqual([]);
});

test('the assistant’s rows need the device, but no answer about its lamp', async () => {
  const slot = 'NocturoSayraSettingsSlot';
  simulatedCloud.service('bedsideGraph').silence();
  // No other test has asked about this device.
  devices.remove();
  devices.add({ ...device, identifier: 'UNKNOWN' });
  const { unmount } = await showSlot('SayraPrivacyPage', slot);
  await press(/^Smart light/);
  expect(links.opened()).toEqual([simulatedSettings.sayraSmartLightAddress]);
  unmount();

  devices.list().forEach(devices.remove);
  await showSlot('SayraPrivacyPage', slot);
  expect(screen.queryByRole('button')).toBeNull();
});

test('the banner follows the connection, and leads to the help', async () => {
  const { pageInFront } = await show(() => <DeviceErrorBanners device={device} />);
  const reach = async (reachability: string) => {
    devices.setReachability(reachability);
    await act(async () => syncs.next());
  };
  expect(screen.queryByText(/online|offline/)).toBeNull();

  await reach('SLEEPING');
  await screen.findByText("We can't tell whether your Orvel Solvy is online.");
  await reach('UNREACHABLE');
  await press('Your Orvel Solvy is offline.');
  await screen.findByText('Get more help');

  // With the next banner, the sheet doesn't come back by itself.
  for (const meanwhile of ['OK', 'SLEEPING']) {
    await reach(meanwhile);
    await reach('UNREACHABLE');
    await screen.findByText('Your Orvel Solvy is offline.');
    expect(screen.queryByText('Get more help')).toBeNull();
    await press('Your Orvel Solvy is offline.');
    await screen.findByText('Get more help');
  }
  await press('Get more help');
  expect(pageInFront()).toMatchObject({
    name: 'SettingsHelpPage',
    params: { customPallikUrl: expect.stringContaining('/csad/workflow/') },
  });

  // A missing network of the phone must not show as an error of the device.
  network.goOffline();
  await waitFor(() => expect(screen.queryByText(/offline/)).toBeNull());
});
