import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { Endpoint, operationsOf, registrations } from '#bedside/alarms';
import { DeviceConstants } from '#bedside/device';
import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { nocturoManifest } from '#manifest/bedside';
import { orvelDeviceAlarmsManifest } from '#manifest/bedside/alarm-pages';
import { initRivuzeNetwork } from '#platform/utilities';
import { SettingsManager } from '#settings/framework';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson, renderPages } from '#simulator/testing';

import { registerNocturoDeviceSettingsPlacement } from '..';

const { bedside, devices, network, steps } = simulatedPhone;
const settings = simulatedCloud.service('bedsideSettings');
const lighting = simulatedCloud.service('bedsideLighting');

let device: DeviceIdentifier;
let endpoint: Endpoint;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await forgetPerson();
  initRivuzeNetwork();
  initializeDeviceInformationHandler(deviceInformationHandler);
  device = devices.add();
  endpoint = Endpoint.of(device);
});

const open = () =>
  renderPages(nocturoManifest.pages, 'NocturoSettingsStarterPage', undefined, {
    slices: { orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest },
    otherPages: ['AlarmsSettingsPage', 'SunsetLightSettingsPage', 'NocturoConnectionStartPage'],
  });

async function press(name: string | RegExp, role = 'button') {
  const found = await screen.findByRole(role, { name });
  await act(async () => void fireEvent.click(found));
}
const findTile = (name: string) => screen.findByRole('button', { name });
const findDisabledTile = (name: string) => screen.findByRole('group', { name });

test('the page shows what the device holds, and each light leads to its own page', async () => {
  const { pageInFront } = await open();
  await findTile('Default settings, Alarms: 100% brightness, 70% volume');
  await findTile('Accessibility, Captions off');
  // The right side is the device's default.
  await findTile('Side of bed, Right');
  await findTile('Clock, 60% brightness');
  await findTile('Time zone, Berlin');

  await press('Sunset light, 30 min, 100% brightness');
  expect(pageInFront()).toMatchObject({
    name: 'SunsetLightSettingsPage',
    params: { endpoint, sunsetLightDuration: 30, sunsetLightBrightness: 100 },
  });
});

test('the tiles follow what is changed on their pages', async () => {
  await open();
  await press(/^Accessibility/);
  await press('Captions', 'switch');
  await press(/back/i);
  await findTile('Accessibility, Captions on');

  await press(/^Clock/);
  await press('Show the clock', 'switch');
  await press(/back/i);
  await findTile('Clock, Off');

  // This changes an alarm as the alarms' own page does.
  await act(() =>
    operationsOf(registrations.deviceIntegration).updateDeviceAlarmVolume(endpoint, 40),
  );
  await findTile('Default settings, Alarms: 100% brightness, 40% volume');
});

test('the side of bed is saved, or goes back with a word about why', async () => {
  await open();
  await press(/^Side of bed/);
  await press('Left');
  await press('Save');
  await findTile('Side of bed, Left');
  expect(bedside.settings()).toMatchObject({
    'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': 'LEFT',
  });

  devices.setReachability('UNREACHABLE');
  await press(/^Side of bed/);
  await press('Right');
  await press('Save');
  await screen.findByText('Your device must be online to change its side of bed');
  await findTile('Side of bed, Left');
});

test('a refusal that comes late is told on the page in front', async () => {
  await open();
  await press(/^Clock/);
  settings.delay(200);
  settings.refuse(404);
  await press('24-hour time', 'switch');
  await press(/back/i);
  await screen.findByText('Something went wrong. Please try again.');
  await press('Got it');
  await waitFor(() => expect(screen.queryByText(/^Something went wrong/)).toBeNull());
});

test('a device that has lost its time zone gets another, and its alarms are read again', async () => {
  bedside.setTimeZone();
  const alarms = simulatedCloud.service('bedsideAlarms');
  await open();
  await press(/^Time zone/);
  await press('Edit');
  await press('Pacific Time', 'radio');
  const { length } = alarms.requests();
  await press('Save');

  await screen.findByText(/^Your alarms and the clock follow this time zone/);
  await waitFor(() => expect(bedside.timeZone()).toBe('America/Los_Angeles'));
  await waitFor(() => expect(alarms.requests()).toHaveLength(length + 1));
  await press(/back/i);
  await findTile('Time zone, Pacific Time');
});

test('who lives elsewhere can put the device’s time zone back', async () => {
  await open();
  await press(/^Time zone, Berlin/);
  await press('Edit');
  await screen.findByRole('radio', { name: 'Berlin', checked: true });
  await press('Pacific Time', 'radio');
  await press('Save');
  await waitFor(() => expect(bedside.timeZone()).toBe('America/Los_Angeles'));

  await press('Edit');
  await press('Berlin', 'radio');
  await press('Save');
  await waitFor(() => expect(bedside.timeZone()).toBe('Europe/Berlin'));
});

test('changing the Wi-Fi begins with what to do at the device', async () => {
  const { pageInFront } = await open();
  await press(/^Wi-Fi/);
  const sheet = await screen.findByRole('dialog', { name: 'Change the Wi-Fi' });
  expect(within(sheet).getAllByRole('listitem')).toHaveLength(3);
  await press('Next');
  await waitFor(() => expect(pageInFront().name).toBe('NocturoConnectionStartPage'));
});

describe('what can’t be read', () => {
  const goOn = async () => {
    await screen.findByText('Something went wrong. Please try again.');
    await press('Got it');
  };

  test.each([
    ['the device’s account id', () => steps.refuse('DeviceInformationStore.getDeviceDetails')],
    ['its settings', () => settings.refuse(404)],
  ])('can’t be changed: %s', async (_, cause) => {
    // No other test has read anything about this device.
    devices.remove();
    endpoint = Endpoint.of(devices.add({ ...device, identifier: 'UNREAD' }));
    cause();
    await open();
    await goOn();
    await findDisabledTile('Accessibility, Not available');
    await findDisabledTile('Clock, Not available');
    // A missing value must not look like an unsupported one.
    await findDisabledTile('Time zone, Not available');

    await press(/^About my device/);
    await screen.findByText(endpoint.deviceSerialNumber);
  });

  test('has no tile, if it’s a light', async () => {
    lighting.refuse(404);
    await open();
    await screen.findByText("Your device's lights couldn't be read.");
    await goOn();
    await findTile('Clock, 60% brightness');
    expect(screen.queryByText(/^(Sunset light|Default settings)$/)).toBeNull();
  });

  test('can be tried again, if it’s the list of devices', async () => {
    steps.refuse('DeviceInformationStore.getDevices', 1);
    await open();
    await press('Try again');
    await findTile('Clock, 60% brightness');
  });
});

test('without a bedside device the page says so', async () => {
  devices.remove();
  await open();
  await screen.findByText('No bedside device');
  await screen.findByRole('button', { name: 'Set one up' });
});

test('who still has a band stays signed in, also if another phone has removed the device', async () => {
  simulatedPhone.band.pair();
  await open();
  devices.remove();
  await press('Remove device');
  const sheet = await screen.findByRole('dialog');
  expect(within(sheet).queryByText(/only device/)).toBeNull();
});

test('a device whose abilities aren’t known yet is asked for once more', async () => {
  devices.setCapabilities(DeviceConstants.deviceType, []);
  const stop = steps.stopBefore('DeviceInformationStore.refreshAndGetDevices');
  await open();
  await stop.reached;
  devices.setCapabilities(DeviceConstants.deviceType, ['Accessibility.Captions.SayraCaptions']);
  stop.goOn();
  await findTile('Accessibility, Captions off');
});

test('a silent light service holds up no other row, and its own have their places', async () => {
  lighting.silence();
  await open();
  await findTile('Clock, 60% brightness');
  await findTile('Time zone, Berlin');
  await findDisabledTile('Sunset light, No data');
  await findDisabledTile('Default settings, No data');
});

test('an offline phone keeps the device it knows, and the rest comes with the network', async () => {
  devices.setCapabilities(DeviceConstants.deviceType, []);
  network.goOffline();
  await open();
  await screen.findByText(/couldn't be read without the internet\.$/);
  await press('Got it');
  await findTile('Wi-Fi, Change the network');
  expect(screen.queryByRole('button', { name: /^Sunset light/ })).toBeNull();
  network.goOnline();
  await findTile('Sunset light, 30 min, 100% brightness');
});

test('the main settings page has one row for any number of devices', async () => {
  registerNocturoDeviceSettingsPlacement();
  const findRows = async () => {
    const pageSlotMappings = { SettingsMain: ['OrvelSettingsNocturoWidget'] };
    const placements = await SettingsManager.getInstance().getPlacements({
      getPlacementsRequest: { requestContext: {}, pageSlotMappings },
    });
    return placements.flatMap(({ widgetPlacements }) => widgetPlacements);
  };
  devices.add({ namespace: DeviceConstants.deviceType, identifier: 'SECOND' });
  expect(await findRows()).toHaveLength(1);

  devices.list().forEach(devices.remove);
  expect(await findRows()).toEqual([]);
});
