/*
 * Checks the devices' cards at two levels. The functions that make props are called directly with
 * tables of states, and the widgets are drawn in a slot to check refusal, lazy loading, the
 * tooltip and navigation.
 */
import { act, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { OrvelBandDeviceType, OrvelSolvyDeviceType } from '#connectivity/devices';
import { usePageParams } from '#core/navigation';
import { initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { LocalSlot, registerSettingsWidgets, type WidgetRecord } from '#settings/framework';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { DeviceCardWidget, DeviceIconWidget, getDeviceName } from '.';
import { getPropsForBluetoothDevices } from './cards/getPropsForBluetoothDevices';
import { getPropsForDisDevices } from './cards/getPropsForDisDevices';

const band = { namespace: OrvelBandDeviceType, identifier: '' };
const bedside = { namespace: OrvelSolvyDeviceType, identifier: 'S1' };
/**
 * Neither a band nor a bedside device, so the widgets must refuse it.
 */
const stranger = { namespace: 'OTHER', identifier: 'X' };

registerSettingsWidgets([DeviceCardWidget, DeviceIconWidget]);

const slot = (widgets: WidgetRecord[]) => (
  <LocalSlot pageId="P" slotName="S" widgetList={widgets} />
);

/**
 * Stands in for a page and prints the params that it was opened with.
 */
const ShowsParams = () => JSON.stringify(usePageParams());

// The columns are the card's type, the connection, syncing, the rows' texts, the icon's status and
// the battery badge. The third case shows that syncing replaces the error's text but leaves the
// icon's status, and the last that the second row is kept while syncing.
test.each([
  ['SettingsMain', 'Connected', false, ['Online', '6:30'], 'connected', undefined],
  ['DeviceDetails', 'Disconnected', false, ['Offline', '6:30'], 'disconnected', undefined],
  ['DeviceDetails', 'Unknown', true, ['Checking device status...', '6:30'], 'error', undefined],
  ['DeviceStatus', 'Unknown', false, ['Unknown error', '6:30'], 'error', 'unavailable'],
  ['DeviceStatus', 'Connected', true, ['Checking device status...', ''], 'connected', 'syncing'],
] as const)('bedside %s, %s, syncing: %s', (type, connection, isSyncing, rows, status, battery) => {
  const state = { connection, isSyncing, nextAlarmText: '6:30' };
  const { statusRows, statusIcon } = getPropsForDisDevices(bedside, type, state);

  expect(statusRows.map(({ text }) => text)).toEqual(rows);
  expect([statusIcon.status, statusIcon.battery?.status]).toEqual([status, battery]);
});

// Each change is laid over a healthy band at 80%. Syncing changes only the badge, while the row
// still gives the level.
test.each([
  [{}, '80% battery', 'discharging'],
  [{ isCharging: true }, '80%, charging', 'charging'],
  [{ isSyncing: true }, '80% battery', 'syncing'],
  [{ isConnected: false }, 'Battery unavailable', 'unavailable'],
  [{ batteryPercentage: undefined }, 'Battery unavailable', 'unavailable'],
])("a band's battery with %o", (change, text, badge) => {
  const well = { isConnected: true, isSyncing: false, isCharging: false, batteryPercentage: 80 };
  const state = { ...well, ...change };

  // The same state is tried on two types: the main card has the battery in its second row, and the
  // status card has it in the badge.
  expect(getPropsForBluetoothDevices(band, 'SettingsMain', state).statusRows[1]?.text).toBe(text);
  const { battery } = getPropsForBluetoothDevices(band, 'DeviceStatus', state).statusIcon;
  expect(battery?.status).toBe(badge);
});

// The name and the widgets treat such a device differently: the name falls back, while the payload
// is rejected.
test('a device of no known type has a general name, and is left out of its slot', async () => {
  expect(getDeviceName(stranger)).toBe('Orvel Device');
  expect(getDeviceName({ namespace: '', identifier: '' })).toBe('Orvel Device');

  initializeStatumFromManifests({});
  const { container } = render(
    slot([
      DeviceCardWidget.createPayload({ key: 'a', deviceId: stranger, cardType: 'SettingsMain' }),
      DeviceIconWidget.createPayload({ key: 'b', deviceId: stranger }),
      DeviceIconWidget.createPayload({ key: 'c', deviceId: bedside }),
      DeviceCardWidget.createPayload({ key: 'd', deviceId: bedside, cardType: 'DeviceDetails' }),
    ]),
    { wrapper: RivuzeStoreProvider },
  );
  // The components arrive by dynamic import, so the children can only be counted once those
  // imports have settled.
  await act(() => vi.dynamicImportSettled());
  await screen.findByRole('group', { name: 'Orvel Solvy, Unknown error' });
  await act(() => vi.dynamicImportSettled());
  // Of the four widgets, the two for the unknown device are gone and the two for the bedside
  // device are left.
  expect(container.children).toHaveLength(2);
  expect(simulatedPhone.log.messages().join()).toContain('unknown device namespace');
});

test("the bedside card's tip is dismissed for good, and its shortcut names the device", async () => {
  const cardType = 'SettingsMain';
  const card = DeviceCardWidget.createPayload({ key: 'a', deviceId: bedside, cardType });
  // The card is the real one, and only the page behind its shortcut is replaced.
  const pages = {
    Cards: { screen: () => slot([card]) },
    AlarmsHomePage: { screen: ShowsParams },
  };
  await renderPages(pages, 'Cards');

  await userEvent.click(await screen.findByRole('button', { name: /^Tap the card/ }));
  // The stored flag is checked, as hiding the tooltip on screen alone wouldn't outlast the page.
  expect(simulatedPhone.storage.get('showDeviceCardTooltip')).toBe('false');

  await userEvent.click(screen.getByRole('button', { name: 'Alarms' }));
  // The printed params contain the endpoint, whose ID begins with the device's identifier, S1.
  await screen.findByText(/"endpointId":"S1@D9WT2L7PXK4MQS"/);
});
