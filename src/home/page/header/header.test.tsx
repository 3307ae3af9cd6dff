import { act, screen, waitFor, within } from '@testing-library/react';
import { createElement } from 'react';
import { BehaviorSubject } from 'rxjs';
import { afterEach, beforeEach, expect, test } from 'vitest';

import {
  setHasUserSkippedStoredAccessoryPairing,
  setStoredSessionHealth,
  type SessionHealth,
} from '#connectivity/accessory';
import {
  connectionStatusProvider,
  deviceErrorBannerGateway,
  deviceInformationHandler,
  emitDeviceAddedEvent,
  emitDeviceRemovedEvent,
  initializeDeviceInformationHandler,
  OrvelSolvyDeviceType,
  type ConnectionStatus,
} from '#connectivity/devices';
import { lastSyncErrorStringIdBehaviorSubject as lastSyncError } from '#connectivity/sync-state';
import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  dispatch,
  getState,
  type StoredAccessoryStatus,
} from '#core/store';
import { BannerWidget, registerSettingsWidgets } from '#settings/framework';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { bannerApi, clearBannerStore } from '#ui/banners';

import { press, setSyncing, showPiece } from '../pieces.fixtures';
import { BluetoothPermissions } from './devices/BluetoothPermissions';
import { calculateBatteryPercentage } from './devices/RivuzeAccessoryBatteryStatus';
import { RivuzeAccessoryStatusBar } from './devices/RivuzeAccessoryStatusBar';
import { HomePageHeader } from './HomePageHeader';
import { SunsetMessage } from './SunsetMessage';

const { band, devices, log, permissions } = simulatedPhone;

const UNHEALTHY: SessionHealth = { state: 'Unhealthy', reason: 'LinkLost' };
const HEALTHY: SessionHealth = { state: 'Healthy' };
const BANNER = 'Problem with bluetooth connection';

const header = <HomePageHeader usePersonName showNotificationBanners />;
const findWidget = () => screen.findByRole('button', { name: /^My devices/ });
const setHealth = (health: SessionHealth) => act(() => setStoredSessionHealth(health));

function setBand(status: StoredAccessoryStatus) {
  act(() => {
    dispatch(
      commonAccessorySetDeviceInformation({ ...band.deviceInformation(), batteryLevel: 78 }),
    );
    dispatch(commonAccessorySetStatus(status));
  });
}

function addDevice(identifier: string, namespace = OrvelSolvyDeviceType) {
  devices.add({ namespace, identifier });
  emitDeviceAddedEvent(namespace, identifier);
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
});

afterEach(() => {
  setSyncing(false);
  lastSyncError.next('NotAvailable');
  clearBannerStore();
});

test("it greets by name, with the band's battery and last sync; a sync spins in the battery's place", async () => {
  await showPiece(header);
  setBand('Connected');

  await screen.findByRole('heading', { name: greetingOf('Maya') });
  await screen.findByText(/sync/i);
  expect((await findWidget()).textContent).toBe('78%');

  setSyncing(true);
  within(await findWidget()).getByRole('progressbar');
  expect(screen.queryByText('78%')).toBeNull();
});

test.each([
  ['Connected', HEALTHY, 'NotAvailable', 'band-connected', '78%', 'Connected, Battery 78%'],
  ['Connected', UNHEALTHY, 'NotAvailable', 'band-disconnected', '', 'Disconnected'],
  [
    'Disconnected',
    HEALTHY,
    'NO_ACCESSORY_CONNECTED',
    'band-out-of-reach',
    '',
    'Disconnected, Waiting to sync',
  ],
  ['Disconnected', HEALTHY, 'BLUETOOTH_DISABLED', 'band-disconnected', '', 'Disconnected'],
  ['Undefined', HEALTHY, 'NotAvailable', undefined, '78%', 'Battery 78%'],
] as const)('a band that is %s, %j, after %s: %s', async (...band) => {
  const [status, health, error, icon, battery, spoken] = band;
  lastSyncError.next(error);
  await showPiece(header);
  const widget = await findWidget();
  setBand(status);
  await setHealth(health);

  expect(within(widget).queryByTestId(/^band-/)?.dataset.testid).toBe(icon);
  expect(widget.textContent).toBe(battery);
  expect(widget.getAttribute('aria-label')).toBe(`My devices, ${spoken}`);
});

test.each([
  [50, 0, 0],
  [120, 100, 100],
  [-1, 100, 0],
  [1, 200, 1],
  [29, 200, 15],
])('a level of %i in %i is %i per cent', (level, scale, percentage) => {
  expect(calculateBatteryPercentage(level, scale)).toBe(percentage);
});

test('further devices are counted as they come and go, and the sheet lists them all', async () => {
  const status = new BehaviorSubject<ConnectionStatus>({ status: 'Connected' });
  connectionStatusProvider.registerConnectionStatusApi({
    canHandle: ({ identifier }) => identifier === 'BEDROOM',
    getConnectionStatus: () => status,
  });
  await showPiece(header);
  setBand('Connected');
  await setHealth(HEALTHY);

  addDevice('BEDROOM');
  await screen.findByText('+1');
  screen.getByTestId('band-connected');

  await press('button', /^My devices/);
  const sheet = await screen.findByRole('dialog', { name: 'My devices' });
  await within(sheet).findByText('Connected');
  expect(sheet.textContent).toContain('Orvel BandConnected78%Orvel SolvyOnline');
  act(() => status.next({ status: 'Disconnected' }));
  within(sheet).getByText('Offline');
  setSyncing(true);
  within(sheet).getByText('Checking device status...');

  devices.remove({ namespace: OrvelSolvyDeviceType, identifier: 'BEDROOM' });
  emitDeviceRemovedEvent(OrvelSolvyDeviceType, 'BEDROOM');
  await waitFor(() => expect(screen.queryByText('+1')).toBeNull());
});

test('a list that fails to load stays, and the next change is heard', async () => {
  await showPiece(header);
  await findWidget();

  const failing = {
    ...deviceInformationHandler,
    getDevices: () => Promise.reject(new Error('No')),
  };
  initializeDeviceInformationHandler(failing);
  addDevice('FIRST');
  await waitFor(() =>
    expect(simulatedPhone.metrics.values('GetAllDevices', 'SuccessRate')).toContain(0),
  );
  await findWidget();

  initializeDeviceInformationHandler(deviceInformationHandler);
  addDevice('SECOND');
  await screen.findByText('+2');
});

test('without devices there is only the greeting; a bedside device alone shows in its state', async () => {
  simulatedPhone.reset({ signedIn: true });
  const { container } = await showPiece(header);
  await screen.findByText(greetingOf('Maya'));
  expect(container.textContent).toBe(greetingOf('Maya'));
  expect(screen.queryByRole('button')).toBeNull();

  addDevice('SILENT');
  await screen.findByTestId('bedside-error');
  expect(container.textContent).toBe(greetingOf('Maya'));
});

test('a band that was skipped has its line about the last sync', async () => {
  simulatedPhone.reset({ signedIn: true });
  await setHasUserSkippedStoredAccessoryPairing(true);
  await showPiece(header);

  await screen.findByText(/sync/i);
});

test.each([
  ['debug', ['HeaderSubtitle', 'HeaderDeviceWidget']],
  ['store', []],
] as const)('in a %s build the treatment "C" hides %j', async (build, hidden) => {
  simulatedPhone.build.setType(build);
  await showPiece(header, 'C');
  await screen.findByText(greetingOf('Maya'));

  await waitFor(() =>
    expect(screen.queryAllByRole('button', { name: /^My devices/ })).toHaveLength(
      hidden.length > 0 ? 0 : 1,
    ),
  );
  expect(log.messages({ tag: '[Homepage]' })).toEqual(
    hidden.map((name) => `No devices paired, component ${name} is hidden`),
  );
});

test('an unhealthy session has one banner in the place of other sync errors, until it recovers', async () => {
  bannerApi.submitBanner({ bannerID: 'old', bodyText: 'Old' }, 'RivuzeHomePageSync', 'SyncError');
  await showPiece(header);
  await findWidget();
  await setHealth(UNHEALTHY);
  await setHealth({ state: 'Unhealthy', reason: 'BondLost' });

  expect(screen.getAllByText(BANNER)).toHaveLength(1);
  expect(screen.queryByText('Old')).toBeNull();
  expect(simulatedPhone.metrics.values('BluetoothSessionUnhealthyBannerSurfaced', 'Count')).toEqual(
    [1],
  );

  await press('button', BANNER);
  expect(getState().common?.fullPageModal.toJS()).toMatchObject({
    show: true,
    reason: 'SessionUnhealthy',
  });
  await press('button', BANNER);
  expect(getState().common?.fullPageModal.show).toBe(false);

  await setHealth(HEALTHY);
  expect(screen.queryByText(BANNER)).toBeNull();
});

test("the preferred device's errors show, else those of the first that has any", async () => {
  const errorOf = (name: string) =>
    new BehaviorSubject([BannerWidget.createPlacement({ key: name, bodyText: `${name} fails` })]);
  const sources = new Map([
    ['BROKEN', errorOf('Broken')],
    ['HALL', errorOf('Hall')],
    ['DESK', errorOf('Desk')],
    ['WRIST', errorOf('Wrist')],
  ]);
  sources.get('BROKEN')?.error(new Error('No answer.'));
  registerSettingsWidgets();
  deviceErrorBannerGateway.registerImplementation({
    name: 'Test',
    canHandle: ({ identifier }) => sources.has(identifier),
    query: ({ identifier }) => sources.get(identifier) ?? errorOf('Nobody'),
  });
  simulatedPhone.reset({ signedIn: true });
  for (const name of sources.keys())
    addDevice(name, name === 'WRIST' ? band.deviceType : undefined);
  await showPiece(header);

  expect((await screen.findByText(/fails/)).textContent).toBe('Wrist fails');
  act(() => sources.get('WRIST')?.next([]));
  await screen.findByText('Hall fails');
  expect(screen.getAllByText(/fails/)).toHaveLength(1);
});

test('a band without its permissions asks for them, and says what to do after a refusal', async () => {
  permissions.set('bluetooth', 'denied');
  await showPiece(<BluetoothPermissions />);

  await press('button', 'Next');
  await waitFor(() => permissions.prompt.answer('denied'));
  await screen.findByRole('button', { name: 'Go to phone settings' });
});

test('an iPhone whose Bluetooth was refused shows no sheet about "Nearby Devices"', async () => {
  simulatedPhone.platform.set('ios');
  permissions.set('bluetooth', 'never_ask_again');
  await showPiece(<BluetoothPermissions />);

  await expect(screen.findByRole('dialog', {}, { timeout: 200 })).rejects.toThrow('dialog');
});

test('nobody is asked for permissions without a band', async () => {
  simulatedPhone.reset({ signedIn: true });
  permissions.set('bluetooth', 'denied');
  await showPiece(<BluetoothPermissions />);

  await expect(screen.findByRole('dialog', {}, { timeout: 200 })).rejects.toThrow('dialog');
});

test('the strip runs until the band is known and during a sync, and goes with the band', async () => {
  await showPiece(<RivuzeAccessoryStatusBar />);
  const parts = () => screen.queryAllByTestId(/^sync-/).length;
  expect(parts()).toBe(2);
  setBand('Connected');
  expect(parts()).toBe(1);
  setSyncing(true);
  expect(parts()).toBe(2);
  setBand('Disconnected');
  expect(parts()).toBe(0);
});

test('the notice of the end of service opens its help page in the browser', async () => {
  await showPiece(createElement(SunsetMessage.component));
  await press('link', 'Find more information here.');

  await waitFor(() => expect(simulatedPhone.inAppBrowser.url()).toContain('end-of-service'));
});
