import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  Endpoint,
  findAlarm,
  getAlarmsFromStore,
  operationsOf,
  registrations,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { AlarmConfiguration, AlarmRecurrence } from '#bedside/contract';
import { getState, initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { orvelDeviceAlarmsManifest } from '#manifest/bedside/alarm-pages';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { CreateAlarmModal, EditAlarmModal, storePastDisabledAlarmsForUpdateWithExtension } from '.';
import { checkIsFirstAlarm, setIsNotFirstAlarmToTrue } from './firstAlarm';

const { bedside, clock, devices, steps, storage } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const registration = registrations.orvelDeviceAlarms;
const operations = operationsOf(registration);
const weekdays: AlarmRecurrence = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'] };

interface Fields {
  recurrence?: AlarmRecurrence;
  smart?: boolean;
  light?: boolean;
}

const at = (time: string, { recurrence, smart = false, light = true }: Fields = {}) =>
  ({
    assets: [{ assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' }],
    extensions: [
      { name: 'SLEEP_TRACKING', enablement: smart ? 'ENABLED' : 'DISABLED' },
      { name: 'WAKE_UP_LIGHTS', enablement: light ? 'ENABLED' : 'DISABLED' },
    ],
    trigger: { scheduledTime: `${time}:00`, ...(recurrence && { recurrence }) },
  }) satisfies AlarmConfiguration;

let endpoint: Endpoint;
const onCloseTouch = vi.fn<() => void>();

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  clock.set('2025-06-13T15:00');
  initializeStatumFromManifests({ orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest });
  orvelDeviceAlarmsManifest.initialize();
  endpoint = Endpoint.of(devices.add());
  onCloseTouch.mockClear();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

const isFirstAlarm = () => checkIsFirstAlarm(endpoint.deviceType, endpoint.deviceSerialNumber);
const hadAlarm = () => setIsNotFirstAlarmToTrue(endpoint.deviceType, endpoint.deviceSerialNumber);

const held = () =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.scheduledTime.slice(0, 16)} ${status}`);
const toasts = () => toastApi.get().toast.map(({ text }) => text);
/** Finds a control by its name for the screen reader, which isn't in capitals. */
const control = (role: string, name: string | RegExp) =>
  screen.findByRole(role, { name: typeof name === 'string' ? new RegExp(`^${name}$`, 'i') : name });
const press = async (name: string | RegExp, role = 'button') => {
  const found = await control(role, name);
  await act(async () => void fireEvent.click(found));
};

function openCreate(initialInput: AlarmConfiguration) {
  render(
    <RivuzeStoreProvider>
      <CreateAlarmModal {...{ endpoint, initialInput, onCloseTouch }} isVisible />
    </RivuzeStoreProvider>,
  );
}

async function openEdit(find: (alarm: DeviceAlarm) => boolean = () => true) {
  await operations.getDeviceAlarms(endpoint);
  const stored = getAlarmsFromStore(registration, endpoint).find(find);
  const alarm = stored && findAlarm(registration, endpoint, stored.alarmToken);
  if (!alarm) throw new Error('There is no such alarm.');
  render(
    <RivuzeStoreProvider>
      <EditAlarmModal {...{ endpoint, alarm, onCloseTouch }} isVisible />
    </RivuzeStoreProvider>,
  );
}

async function pickTime(value: string) {
  await press(/^Set time/);
  fireEvent.change(await screen.findByLabelText('Set time'), { target: { value } });
  await press('OK');
}

describe('the first alarm', () => {
  test('is saved without a question if it is as the device’s defaults are', async () => {
    openCreate(at('2025-06-14T07:05'));
    await press('SAVE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T07:05 ON']);
    expect(toasts()).toEqual(['7:05 AM ALARM CREATED']);
    await vi.waitFor(async () => expect(await isFirstAlarm()).toBe(false));
  });

  test('asks about later ones, and is saved by either answer alone', async () => {
    openCreate(at('2025-06-14T07:00', { smart: true, light: false }));
    await press('SAVE');
    const question = 'Add Smart Alarm and remove Wake-up Light for future alarms on your device?';
    expect(await screen.findByText(question)).toBeTruthy();
    fireEvent.click(screen.getAllByTestId('bottom-sheet-backdrop').at(-1) ?? document.body);
    expect(held()).toEqual([]);
    expect(onCloseTouch).not.toHaveBeenCalled();

    await press('SAVE');
    await press('Apply to future alarms');
    await vi.waitFor(async () => expect(await isFirstAlarm()).toBe(false));
    expect(held()).toHaveLength(1);
    expect(bedside.settings()['Alerts.Alarms.SleepTracking.defaultEnablement']).toBe('ENABLED');
  });

  test('changes no default before it is saved, and asks again if the defaults aren’t', async () => {
    alarmService.refuse(503);
    openCreate(at('2025-06-14T07:00', { smart: true }));
    await press('SAVE');
    await press('Add to future alarms');
    await screen.findByText('An unexpected error occurred. Please try again.');
    expect(bedside.settings()['Alerts.Alarms.SleepTracking.defaultEnablement']).not.toBe('ENABLED');

    alarmService.recover();
    simulatedCloud.service('bedsideSettings').refuse(503);
    await press('Got it');
    await press('SAVE');
    await press('Add to future alarms');
    await vi.waitFor(() =>
      expect(toasts()).toEqual([
        '7:00 AM ALARM CREATED',
        "There's an error saving the default settings edits. Please try again",
      ]),
    );
    expect(await isFirstAlarm()).toBe(true);
  });
});

test('who moves another application’s alarm is asked only about what they change', async () => {
  bedside.assistant.addAlarm(at('2025-06-16T07:00', { light: false }));
  await openEdit();
  await pickTime('08:00');
  await press('UPDATE');
  await vi.waitFor(() => expect(toasts()).toEqual(['8:00 AM ALARM UPDATED']));
});

describe('a conflict', () => {
  beforeEach(hadAlarm);

  test('with one alarm is settled by replacing that one', async () => {
    bedside.assistant.addAlarm(at('2025-06-16T07:00', { recurrence: weekdays }));
    openCreate(at('2025-06-16T07:00'));
    await press('SAVE');
    await screen.findByText(
      'You already have an alarm for 7:00 AM (Weekdays). Do you want to replace it?',
    );
    await press('Yes, replace it');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-16T07:00 ON']);
    expect(bedside.alarms()[0]?.trigger.recurrence).toBeUndefined();
  });

  test('with several has no such way out', async () => {
    bedside.assistant.addAlarm(at('2025-06-16T07:00'));
    bedside.assistant.addAlarm(at('2025-06-17T07:00'));
    openCreate(at('2025-06-16T07:00', { recurrence: weekdays }));
    await press('SAVE');
    await screen.findByText(/you have multiple alarms for 7:00 AM/);
    expect(screen.queryByText('Yes, replace it')).toBeNull();
  });

  test('is none with the alarm itself', async () => {
    bedside.assistant.addAlarm(at('2025-06-16T07:00'));
    await openEdit();
    await press('Smart Alarm', 'switch');
    await press('UPDATE');
    await vi.waitFor(() => expect(toasts()).toEqual(['7:00 AM ALARM UPDATED']));
  });
});

describe('an alarm that is changed', () => {
  beforeEach(hadAlarm);

  test('keeps what the person left alone', async () => {
    const music = bedside.assistant.addAlarm('every other week');
    bedside.assistant.changeAlarm(music.alarmToken, {
      assets: [{ assetId: 'station-7', displayName: 'Morning Jazz', type: 'MUSIC' }],
    });
    await openEdit();
    await pickTime('08:15');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    const [alarm] = bedside.alarms();
    expect(alarm).toMatchObject({
      assets: [{ assetId: 'station-7' }],
      trigger: { timeOfDay: '08:15:00', recurrence: music.trigger.recurrence },
    });
  });

  test('keeps what the voice assistant has changed meanwhile', async () => {
    const alarm = bedside.assistant.addAlarm(at('2025-06-16T07:00', { recurrence: weekdays }));
    await openEdit();
    bedside.assistant.moveAlarm(alarm, '06:15');
    bedside.assistant.changeAlarm(alarm.alarmToken, { status: 'OFF' });
    await press('Smart Alarm', 'switch');
    await press('UPDATE');
    await vi.waitFor(() => expect(toasts()).toEqual(['6:15 AM ALARM UPDATED']));
    expect(held()).toEqual(['2025-06-16T06:15 OFF']);
    expect(bedside.alarms()[0]?.extensions[0]?.enablement).toBe('ENABLED');
  });

  test('isn’t saved silent and dark by two who change it at once', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-16T07:00'));
    await openEdit();
    bedside.assistant.changeAlarm(alarmToken, { assets: [] });
    await press('Wake-up Light', 'switch');
    await press('UPDATE');
    await screen.findByText('You must enable either Wake-up Light or alarm sound.');
    expect(bedside.alarms()[0]?.extensions[1]?.enablement).toBe('ENABLED');
  });

  test('has a sound once that is switched on, whatever is known of the device’s tones', async () => {
    bedside.assistant.addAlarm({ ...at('2025-06-16T07:00'), assets: [] });
    await openEdit();
    await press('Alarm sound', 'switch');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(bedside.alarms()[0]?.assets).toMatchObject([{ type: 'TONE' }]);
  });

  test('stays off if it has rung, whatever its status says', async () => {
    bedside.leaveOneOffsOn();
    bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    clock.set('2025-06-13T16:00');
    await openEdit();
    await press('Smart Alarm', 'switch');
    await screen.findByText('This alarm stays off until you switch it on');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T15:30 OFF']);
  });

  test('keeps its day, though it could ring earlier at its new time', async () => {
    bedside.assistant.addAlarm(at('2025-06-14T15:30'));
    await openEdit();
    await pickTime('17:00');
    clock.set('2025-06-13T15:31');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T17:00 ON']);
  });

  test('keeps its day, though somebody has given it another time on that day meanwhile', async () => {
    const alarm = bedside.assistant.addAlarm(at('2025-06-14T15:30'));
    await openEdit();
    await pickTime('17:00');
    bedside.assistant.moveAlarm(alarm, '14:00');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T17:00 ON']);
  });

  test('rings at its new time tomorrow, though somebody has moved it to today meanwhile', async () => {
    const { alarmToken, trigger } = bedside.assistant.addAlarm(at('2025-06-14T15:30'));
    await openEdit();
    await pickTime('14:00');
    const [date, timeOfDay] = ['2025-06-13', '17:00:00'];
    const today = { ...trigger, scheduledTime: `${date}T${timeOfDay}`, date, timeOfDay };
    bedside.assistant.changeAlarm(alarmToken, { trigger: today });
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T14:00 ON']);
  });

  test.each([
    ['the time that it had', () => pickTime('15:30')],
    ['nothing', async () => {}],
  ])('rings again if it has rung and %s is chosen', async (_, choose) => {
    bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    clock.set('2025-06-13T16:00');
    await openEdit();
    await choose();
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T15:30 ON']);
  });

  test('rings at its new time, though it was off', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(
      at('2025-06-16T07:00', { recurrence: weekdays }),
    );
    bedside.assistant.changeAlarm(alarmToken, { status: 'OFF' });
    await operations.getDeviceAlarms(endpoint);
    const alarms = getAlarmsFromStore(registration, endpoint);
    const dark = { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' } as const;
    await storePastDisabledAlarmsForUpdateWithExtension(endpoint, alarms, dark);
    await openEdit();
    await pickTime('05:30');
    // The default that waited for this alarm doesn't undo the person's choice once it's switched
    // on.
    await press('Wake-up Light', 'switch');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-16T05:30 ON']);
    expect(bedside.alarms()[0]?.extensions[1]?.enablement).toBe('ENABLED');
  });

  test('rings once it can be switched on, if that has failed at first', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    clock.set('2025-06-13T16:00');
    await openEdit();
    await pickTime('05:30');
    steps.refuse(`bedside-alarms.simulated.test/v1/alarms/${alarmToken}/status`, 1);
    await press('UPDATE');
    await press('Got it');
    expect(held()).toEqual(['2025-06-14T05:30 OFF']);
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-14T05:30 ON']);
  });

  test('rings at its new time though it has rung while the form was open', async () => {
    bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    await openEdit();
    clock.set('2025-06-13T15:31');
    await pickTime('17:00');
    await press('UPDATE');
    await vi.waitFor(() => expect(onCloseTouch).toHaveBeenCalledOnce());
    expect(held()).toEqual(['2025-06-13T17:00 ON']);
  });

  test.each([
    ['before', '15:31'],
    ['meanwhile', '15:29'],
  ])('that has rung %s can still take the place of another', async (_, openedAt) => {
    bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    bedside.assistant.addAlarm(at('2025-06-13T17:00'));
    clock.set(`2025-06-13T${openedAt}`);
    await openEdit(({ trigger }) => trigger.timeOfDay === '15:30:00');
    clock.set('2025-06-13T15:31');
    await pickTime('17:00');
    await press('Smart Alarm', 'switch');
    await press('UPDATE');
    await press('Yes, replace it');
    await vi.waitFor(() => expect(held()).toEqual(['2025-06-13T17:00 ON']));
    expect(bedside.alarms()[0]?.extensions[0]?.enablement).toBe('ENABLED');
  });

  test('has its form closed once it turns out to be deleted', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-16T07:00'));
    await openEdit();
    bedside.assistant.deleteAlarm(alarmToken);
    await press('UPDATE');
    await screen.findByText('7:00 AM alarm was deleted. See an updated list on the alarms page.');
    await press('Got it');
    expect(onCloseTouch).toHaveBeenCalledOnce();
  });

  test('in an unknown zone can be deleted, and nothing else', async () => {
    const { alarmToken, trigger } = bedside.assistant.addAlarm(at('2025-06-16T07:00'));
    bedside.assistant.changeAlarm(alarmToken, { trigger: { ...trigger, timeZoneId: 'Mars/Base' } });
    await openEdit();
    await screen.findByText("This alarm can't be changed here, but you can delete it.");
    expect(screen.queryByRole('button', { name: /^update$/i })).toBeNull();
    await press('Delete alarm');
    await vi.waitFor(() => expect(toasts()).toEqual(['7:00 AM ALARM DELETED']));
    expect(held()).toEqual([]);
  });
});

test('a form that was open too long saves nothing, and says why', async () => {
  await hadAlarm();
  openCreate(at('2025-06-14T07:00'));
  await control('button', 'SAVE');
  clock.set('2025-06-14T08:00');
  await press('SAVE');
  await screen.findByText('The alarm time must be set in the future.');
  expect(held()).toEqual([]);

  await pickTime('07:30');
  await press('SAVE');
  await vi.waitFor(() => expect(held()).toEqual(['2025-06-15T07:30 ON']));
});

test('days are marked one by one, and without any the alarm rings once', async () => {
  await hadAlarm();
  openCreate(at('2025-06-14T07:00'));
  await press('Repeat', 'switch');
  const days = within(await control('dialog', 'Set schedule'));
  fireEvent.click(days.getByRole('switch', { name: 'Sunday' }));
  expect(screen.getByText('Sun')).toBeTruthy();
  fireEvent.click(days.getByRole('switch', { name: 'Sunday' }));
  expect(screen.getByText('Sat Jun 14 2025')).toBeTruthy();
});

test('a time that the clocks skip tonight is back once the alarm repeats', async () => {
  clock.set('2026-03-28T22:00');
  openCreate(at('2026-03-29T07:00'));
  await pickTime('02:30');
  await screen.findByText(/^Alarm rings at 3:30 AM/);
  await press('Repeat', 'switch');
  await press('Monday', 'switch');
  await press('Got it');
  await press('SAVE');
  await vi.waitFor(() => expect(held()).toEqual(['2026-03-30T02:30 ON']));
});

test('a changed default waits on the phone for the alarms that are off, and lack it', async () => {
  const smart = { name: 'SLEEP_TRACKING', enablement: 'ENABLED' } as const;
  for (const alarm of [at('2025-06-16T07:00'), at('2025-06-16T08:00', { smart: true })]) {
    const { alarmToken } = bedside.assistant.addAlarm(alarm);
    bedside.assistant.changeAlarm(alarmToken, { status: 'OFF' });
  }
  bedside.assistant.addAlarm(at('2025-06-16T09:00'));
  await operations.getDeviceAlarms(endpoint);

  const all = getAlarmsFromStore(registration, endpoint);
  await storePastDisabledAlarmsForUpdateWithExtension(endpoint, all, smart);
  const pending = getState().orvelDeviceAlarmsDomain?.alarmsPendingToUpdate[endpoint.endpointId];
  expect(all.map(({ alarmToken }) => pending?.[alarmToken]?.SLEEP_TRACKING)).toEqual([
    'ENABLED',
    undefined,
    undefined,
  ]);

  storage.setFailing(true);
  await expect(
    storePastDisabledAlarmsForUpdateWithExtension(endpoint, all, smart),
  ).rejects.toMatchObject({ alarmTimes: ['7:00 AM'] });
});
