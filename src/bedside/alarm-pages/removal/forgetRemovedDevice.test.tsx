import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { Endpoint, getAlarmsFromStore, operationsOf, registrations } from '#bedside/alarms';
import {
  DeviceConstants,
  getNocturoPositionReminderSettingValue,
  getTimeOfOOBE,
  setTimeOfOOBE,
  togglePositionReminder,
} from '#bedside/device';
import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { hasUserPairedOrvelSolvy, saveUserPairedOrvelSolvy } from '#connectivity/removal';
import { nocturoManifest } from '#manifest/bedside';
import { orvelDeviceAlarmsManifest } from '#manifest/bedside/alarm-pages';
import { installBandDeregistration } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { registerWifiDeregistrationApiProvider } from './registerWifiDeregistrationApiProvider';

const { authentication, bedside, devices, messageBus, notifications, steps } = simulatedPhone;

const REFRESH = 'DeviceInformationStore.refreshAndGetDevices';
const SECOND = { namespace: DeviceConstants.deviceType, identifier: 'SECOND' };

let device: DeviceIdentifier;

registerWifiDeregistrationApiProvider();

function startPhone(options: { paired?: boolean; signedIn?: boolean }) {
  simulatedPhone.reset(options);
  initializeDeviceInformationHandler(deviceInformationHandler);
  notifications.setStatus('Authorized');
  device = devices.add();
}

async function press(name: string) {
  const button = await screen.findByRole('button', { name });
  await act(async () => void fireEvent.click(button));
}

/** Opens the settings of a device that was set up, with an alarm. */
async function openSettings() {
  const pages = await renderPages(nocturoManifest.pages, 'NocturoSettingsStarterPage', undefined, {
    slices: { orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest },
    otherPages: ['RemoveDevicePage', 'SettingsPage'],
  });
  bedside.assistant.addAlarm('once');
  await operationsOf(registrations.orvelDeviceAlarms).getDeviceAlarms(Endpoint.of(device));
  await setTimeOfOOBE(Date.now());
  await saveUserPairedOrvelSolvy();
  await togglePositionReminder();
  return pages;
}

const whatIsLeft = async () => ({
  alarms: getAlarmsFromStore(registrations.orvelDeviceAlarms, Endpoint.of(device)).length,
  notices: notifications.pending().length,
  isReminderOn: await getNocturoPositionReminderSettingValue(),
  isSetUpKnown: (await getTimeOfOOBE()) !== null,
  hasPaired: await hasUserPairedOrvelSolvy(),
});
const ALL = { alarms: 1, notices: 4, isReminderOn: true, isSetUpKnown: true, hasPaired: true };
const NOTHING = {
  alarms: 0,
  notices: 0,
  isReminderOn: false,
  isSetUpKnown: false,
  hasPaired: false,
};

test('who has a band stays signed in, and keeps nothing of the device', async () => {
  startPhone({ paired: true });
  const { pageNames } = await openSettings();
  expect(await whatIsLeft()).toEqual(ALL);

  await press('Remove device');
  await press('Remove');
  await waitFor(() => expect(pageNames()).toEqual(['SettingsPage']));
  expect(await whatIsLeft()).toEqual(NOTHING);
  expect(authentication.signedInAccount()).toBeDefined();
  expect(messageBus.messages().map(({ payload }) => JSON.parse(payload))).toMatchObject([
    { name: 'Remove', deviceSerialNumber: device.identifier },
  ]);
});

test('who has no other device is signed out, once nothing is left of it', async () => {
  startPhone({ signedIn: true });
  installBandDeregistration(async () => {});
  await openSettings();
  const signOut = steps.stopBefore('Authentication.logOut');
  await press('Remove device');
  await press('Remove and sign out');
  await signOut.reached;
  expect(await whatIsLeft()).toEqual(NOTHING);
  signOut.goOn();
  await waitFor(() => expect(authentication.signedInAccount()).toBeUndefined());
});

test.each([
  ['', () => {}],
  [', also if the account can’t be asked', () => steps.refuse(REFRESH)],
])('a second bedside device keeps its reminder%s', async (_, cause) => {
  startPhone({ signedIn: true });
  devices.add(SECOND);
  const { pageNames } = await openSettings();
  cause();
  await press('Remove device');
  await press('Remove');
  await waitFor(() => expect(pageNames()).toEqual(['SettingsPage']));
  expect(await whatIsLeft()).toEqual({ ...ALL, alarms: 0 });
  expect(devices.list()).toMatchObject([SECOND]);
});

test('a device that can’t be removed keeps all that belongs to it', async () => {
  startPhone({ paired: true });
  simulatedCloud.service('bedsideAssociation').refuse(400);
  const { pageNames } = await openSettings();
  await press('Remove device');
  await press('Remove');
  await waitFor(() => expect(pageNames()).toEqual(['SettingsPage']));
  expect(await whatIsLeft()).toEqual(ALL);
});

test('nobody is signed out because the other devices are unknown', async () => {
  startPhone({ signedIn: true });
  await openSettings();
  steps.refuse('DeviceInformationStore.getDevices');
  await press('Remove device');
  await screen.findByRole('heading', { name: 'Remove your Orvel Solvy?' });
});
