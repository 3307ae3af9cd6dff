import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import {
  commonAuthSetLoggedOut,
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import {
  deleteStoredSettings,
  initializeSettings,
  SETTING_NAMES,
  settingTable,
  storeSettings,
} from '.';

const { steps, storage } = simulatedPhone;

function switchedOn() {
  const toggles = getState().common?.notificationSettingsState.toObject() ?? {};
  return Object.entries(toggles).flatMap(([name, isOn]) => (isOn ? name : []));
}

beforeEach(() => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});
afterEach(() => vi.useRealTimers());

test('on a new phone only feature discovery is on', async () => {
  await initializeSettings();
  expect(switchedOn()).toEqual(['featureDiscovery']);
});

test.each(SETTING_NAMES)(
  '%s is on once stored, and after a sign-out has cleared it',
  async (name) => {
    await storeSettings({ featureDiscoveryNotificationEnabled: false });
    await storeSettings({ [name]: true });
    expect(switchedOn()).toEqual([settingTable[name].field]);

    dispatch(commonAuthSetLoggedOut());
    await initializeSettings();
    expect(switchedOn()).toEqual([settingTable[name].field]);
  },
);

test('a storage that fails for a moment switches nothing off', async () => {
  await storeSettings({ lowBatteryNotificationEnabled: true });
  dispatch(commonAuthSetLoggedOut());
  vi.useFakeTimers();
  storage.setFailing(true);
  setTimeout(() => storage.setFailing(false), 1500);

  await Promise.all([initializeSettings(), vi.advanceTimersByTimeAsync(3000)]);
  expect(switchedOn()).toEqual(['batteryLow', 'featureDiscovery']);
});

test("a toggle that can't be read stays as it was, and the others load", async () => {
  await initializeSettings();
  storage.set('lowBatteryNotificationEnabled', 'true');
  storage.set('batteryChargedNotificationEnabled', '{');
  steps.refuse('KeyValueStore.getItem featureDiscoveryNotificationEnabled');
  vi.useFakeTimers();

  await Promise.all([
    expect(initializeSettings()).rejects.toBeDefined(),
    vi.advanceTimersByTimeAsync(7000),
  ]);
  expect(switchedOn()).toEqual(['batteryLow', 'featureDiscovery']);
});

test("a toggle that can't be stored stays as it was, and says so", async () => {
  storage.setFailing(true);
  await expect(storeSettings({ lowBatteryNotificationEnabled: true })).rejects.toBeDefined();
  expect(switchedOn()).toEqual([]);
});

test("a slow read doesn't undo a change", async () => {
  steps.delay('KeyValueStore.getItem lowBatteryNotificationEnabled', 20);
  await Promise.all([initializeSettings(), storeSettings({ lowBatteryNotificationEnabled: true })]);
  expect(switchedOn()).toContain('batteryLow');
});

test('only deleting everything removes the toggles', async () => {
  await storeSettings({
    lowBatteryNotificationEnabled: true,
    featureDiscoveryNotificationEnabled: false,
  });

  await deleteStoredSettings('Verrin');
  expect(storage.entries()).toEqual({
    lowBatteryNotificationEnabled: 'true',
    featureDiscoveryNotificationEnabled: 'false',
  });

  await deleteStoredSettings('All');
  expect(storage.entries()).toEqual({});
  expect(switchedOn()).toEqual(['featureDiscovery']);
});
