import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { initializeStatumFromManifests } from '#core/store';
import {
  Authentication,
  installBandDeregistration,
  removeOnlyCopies,
  removePersonRecords,
} from '#platform/authentication';
import { Notifications } from '#platform/notifications';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import {
  getNocturoPositionReminderSettingValue as isOn,
  startPositionReminder,
  togglePositionReminder,
  turnOffPositionReminder,
} from './positionReminder';
import { nocturoNotificationSettingsCountBehaviorSubject as counts } from './settingsCount';

const { analytics, appState, clock, devices, notifications, steps, storage } = simulatedPhone;

const planned = () =>
  notifications
    .pending()
    .map(({ dueTime }) =>
      DateTime.fromMillis(dueTime, { zone: clock.timeZone() }).toFormat('EEE d LLL, HH:mm'),
    );

// It is Friday, 13 June 2025, in Berlin.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({});
  initializeDeviceInformationHandler(deviceInformationHandler);
  notifications.setStatus('Authorized');
  devices.add();
});

/** Starts the application's part for the reminder. */
async function start() {
  startPositionReminder()();
  await isOn();
}

test('it is planned for four Sundays ahead, and each start adds those that have passed', async () => {
  await togglePositionReminder();
  expect(planned()).toEqual([
    'Sun 15 Jun, 10:00',
    'Sun 22 Jun, 10:00',
    'Sun 29 Jun, 10:00',
    'Sun 6 Jul, 10:00',
  ]);

  clock.set('2025-06-22T10:00');
  await start();
  await start();
  expect(planned()).toEqual([
    'Sun 29 Jun, 10:00',
    'Sun 6 Jul, 10:00',
    'Sun 13 Jul, 10:00',
    'Sun 20 Jul, 10:00',
  ]);

  clock.setTimeZone('America/Los_Angeles');
  await start();
  expect(planned()).toHaveLength(4);
  expect(planned()).toContain('Sun 29 Jun, 10:00');
});

test('a device that was removed with another phone reminds nobody', async () => {
  await togglePositionReminder();
  steps.refuse('DeviceInformationStore.getDevices', 1);
  await start();
  expect(planned()).toHaveLength(4);

  devices.remove();
  await start();
  expect(planned()).toEqual([]);
});

test('two quick presses leave it off, and nobody else’s notice goes with it', async () => {
  const notice = { title: 'Time for bed', body: 'Sleep well.' };
  Notifications.scheduleNotification(notice, {
    scheduledDateTime: DateTime.now().plus({ days: 2 }),
  });

  await Promise.all([togglePositionReminder(), togglePositionReminder()]);

  expect(await isOn()).toBe(false);
  expect(notifications.pending()).toMatchObject([notice]);
  await expect
    .poll(() => analytics.events('INTERACTION').map(({ attributes }) => attributes))
    .toMatchObject([
      { objectName: 'calibration_reminder_toggle', objectValue: 'OFF', eventAction: 'ON' },
      { objectName: 'calibration_reminder_toggle', objectValue: 'ON', eventAction: 'OFF' },
    ]);
});

test('it belongs to the person who has switched it on, until they sign out', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await togglePositionReminder();
  const stop = startPositionReminder();

  await Authentication.setCurrentPersonId('person-theo');
  await expect.poll(planned).toEqual([]);
  expect(await isOn()).toBe(false);

  await Authentication.setCurrentPersonId('person-maya');
  await expect.poll(planned).toHaveLength(4);

  installBandDeregistration(async () => {});
  await Authentication.logOut();
  await expect.poll(planned).toEqual([]);
  expect(storage.get('bedside.positionReminders')).toBeNull();
  stop();
});

test('what a person has chosen is there when they are back, until they delete their data', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await togglePositionReminder();
  await Authentication.setCurrentPersonId('person-theo');
  await turnOffPositionReminder();
  await Authentication.setCurrentPersonId('person-maya');
  expect(await isOn()).toBe(true);

  await Promise.all([removeOnlyCopies(), removePersonRecords()]);
  expect(await isOn()).toBe(false);
});

test('leaving the application adds those that have passed, and takes all back without a device', async () => {
  await togglePositionReminder();
  const stop = startPositionReminder();
  await isOn();
  clock.set('2025-07-20T12:00');
  expect(planned()).toEqual([]);
  appState.set('background');
  await expect.poll(planned).toHaveLength(4);

  appState.set('active');
  devices.remove();
  appState.set('background');
  await expect.poll(planned).toEqual([]);
  stop();
});

test('it goes with the device', async () => {
  await togglePositionReminder();
  await turnOffPositionReminder();
  expect(planned()).toEqual([]);
  expect(await isOn()).toBe(false);
});

test.each([
  ['the planned notices', 'bedside.positionReminders', 'KeyValueStore'],
  ['the setting', 'onlyCopy:account.MAYA:person-maya:bedside.positionReminder', 'KeyValueStore'],
])('while %s can’t be stored, it stays off and nobody is reminded', async (_, key, reason) => {
  steps.refuse(`KeyValueStore.setItem ${key}`, 1);
  await expect(togglePositionReminder()).rejects.toThrow(reason);
  expect(planned()).toEqual([]);
  expect(await isOn()).toBe(false);
});

test('it counts with the notification settings while there is a device and the phone allows it', async () => {
  const seen: unknown[] = [];
  const subscription = counts.subscribe((count) => seen.push(count));
  async function recount() {
    const before = seen.length;
    counts.next();
    await expect.poll(() => seen.length).toBeGreaterThan(before);
    return seen.at(-1);
  }

  expect(await recount()).toEqual({ enabled: 0, visible: 1 });
  const change = togglePositionReminder();
  expect(await recount()).toEqual({ enabled: 1, visible: 1 });
  await change;

  notifications.setStatus('Denied');
  expect(await recount()).toEqual({ enabled: 0, visible: 1 });
  devices.remove();
  expect(await recount()).toEqual({ enabled: 0, visible: 0 });
  subscription.unsubscribe();
});
