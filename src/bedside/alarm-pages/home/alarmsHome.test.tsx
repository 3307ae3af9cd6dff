import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { showAlarmSettingsErrorToast } from '#bedside/alarm-form';
import {
  Endpoint,
  extendAlarmTriggerWithTimeAndDate,
  operationsOf,
  registrations,
  storePendingExtension,
} from '#bedside/alarms';
import type { AlarmConfiguration, AlarmRecord, AlarmRecurrence } from '#bedside/contract';
import { initRivuzeNetwork } from '#platform/utilities';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { orvelDeviceAlarmsManifest } from '../manifest';
import { mapAlarmsToListItems, orderAlarmListItems } from './alarmListItems';
import { doAlarmsOverlap } from './overlap';

const { appState, bedside, clock, devices, network, steps, storage } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const daily: AlarmRecurrence = { freq: 'DAILY', interval: 1 };
const weekdays: AlarmRecurrence = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'] };

const TONE = { assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' };
const at = (time: string, recurrence?: AlarmRecurrence): AlarmConfiguration => ({
  assets: [TONE],
  extensions: [{ name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' }],
  trigger: { scheduledTime: `${time}:00`, ...(recurrence && { recurrence }) },
});

let endpoint: Endpoint;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  clock.set('2025-06-13T15:00');
  endpoint = Endpoint.of(devices.add());
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

const openPage = () =>
  renderPages(
    orvelDeviceAlarmsManifest.pages,
    'AlarmsHomePage',
    { endpoint },
    { slices: { orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest } },
  );

const switchAt = (time: string) =>
  screen.findByRole('switch', { name: new RegExp(`^Alarm at ${time}`) });
const isOn = (control?: HTMLElement) => control?.getAttribute('aria-checked') === 'true';
const press = (control: HTMLElement) => act(async () => void fireEvent.click(control));
const button = (name: RegExp) => screen.findByRole('button', { name });
const held = () =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.scheduledTime.slice(0, 16)} ${status}`);

describe('a switch', () => {
  test.each(['sent', 'unknown'] as const)(
    'moves once the service has said yes, whatever else it says (%s)',
    async (form) => {
      unpromised.set(form);
      const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-14T07:00'));
      await openPage();
      const change = steps.stopBefore(
        `bedside-alarms.simulated.test/v1/alarms/${alarmToken}/status`,
      );
      const toggle = await switchAt('7:00 AM');
      await press(toggle);
      await change.reached;
      expect([isOn(toggle), toggle.getAttribute('aria-busy')]).toEqual([true, 'true']);
      change.goOn();
      await vi.waitFor(() => expect(isOn(toggle)).toBe(false));
      expect(held()).toEqual(['2025-06-14T07:00 OFF']);
    },
  );

  test('stays as it was if the device is away, and a sheet says why', async () => {
    bedside.assistant.addAlarm(at('2025-06-14T07:00'));
    await openPage();
    bedside.unplug();
    await press(await switchAt('7:00 AM'));
    await screen.findByText('Your device must be online to edit or create alarms');
    expect(isOn(await switchAt('7:00 AM'))).toBe(true);
  });

  test('that stays as it was tells so even to who has left the page', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-14T07:00'));
    const { unmount } = await openPage();
    const answer = steps.stopAfter(`bedside-alarms.simulated.test/v1/alarms/${alarmToken}/status`);
    bedside.unplug();
    await press(await switchAt('7:00 AM'));
    await answer.reached;
    unmount();
    answer.goOn();
    await vi.waitFor(() =>
      expect(toastApi.get().toast.map(({ text }) => text)).toEqual([
        'Your device must be online to edit or create alarms',
      ]),
    );
    // The next test would otherwise wait for the list that this one has requested.
    await operationsOf(registrations.orvelDeviceAlarms).getDeviceAlarms(endpoint);
  });

  test('of an alarm that is in another’s way can put it in the place of that one', async () => {
    const evening = bedside.assistant.addAlarm(at('2025-06-16T07:00', daily));
    bedside.assistant.changeAlarm(evening.alarmToken, { status: 'OFF' });
    bedside.assistant.addAlarm(at('2025-06-16T07:00', weekdays));
    await openPage();
    const off = (await screen.findAllByRole('switch')).find((one) => !isOn(one));
    if (!off) throw new Error('No alarm shows as off.');
    await press(off);
    await press(await button(/Yes, replace it/));
    await vi.waitFor(() => expect(held()).toHaveLength(1));
    expect(bedside.alarms()[0]).toMatchObject({ status: 'ON', trigger: { recurrence: daily } });
    expect(screen.getAllByRole('switch')).toHaveLength(1);
  });

  test('of an alarm that has rung is off, and brings it back for the next day', async () => {
    bedside.leaveOneOffsOn();
    bedside.assistant.addAlarm(at('2025-06-13T15:30'));
    clock.set('2025-06-13T16:00');
    await openPage();
    const toggle = await switchAt('3:30 PM');
    expect(isOn(toggle)).toBe(false);
    await press(toggle);
    await vi.waitFor(() => expect(held()).toEqual(['2025-06-14T15:30 ON']));
  });
});

describe('above the list, and so never after it, the page', () => {
  test('recommends the assistant to who was known to use it', async () => {
    bedside.assistant.addAlarm(at('2025-06-14T07:00'));
    const { unmount } = await openPage();
    await switchAt('7:00 AM');
    await vi.waitFor(() =>
      expect(storage.get('personRecord:bedside.assistantUse')).toContain('true'),
    );
    expect(screen.queryByText(/^Prefer alarm sounds/)).toBeNull();

    unmount();
    await openPage();
    await switchAt('7:00 AM');
    screen.getByText(/^Prefer alarm sounds/);
  });

  test('explains alarms that ring close together', async () => {
    const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-16T07:00', daily));
    bedside.assistant.changeAlarm(alarmToken, { status: 'OFF' });
    bedside.assistant.addAlarm(at('2025-06-16T07:10', daily));
    const { unmount } = await openPage();
    const toggle = await switchAt('7:00 AM');
    await press(toggle);
    await vi.waitFor(() => expect(toggle.getAttribute('aria-busy')).not.toBe('true'));
    expect(isOn(toggle)).toBe(true);
    expect(screen.queryByText('Alarms overlap')).toBeNull();

    unmount();
    await openPage();
    await switchAt('7:00 AM');
    screen.getByText('Alarms overlap');

    await press(await button(/^7:10 AM/));
    await press(await screen.findByRole('switch', { name: 'Wake-up Light' }));
    await press(await button(/^update$/i));
    await press(await button(/^This alarm only$/));
    await vi.waitFor(() => expect(screen.queryByText('Alarms overlap')).toBeNull());
  });
});

test('a new alarm begins at the next 7:00 over there, with the device’s defaults', async () => {
  bedside.setTimeZone('America/Los_Angeles');
  clock.set('2025-06-14T08:00');
  await openPage();
  await screen.findByText('No alarms yet');
  await press(await button(/^add alarm$/i));
  await screen.findByText('Sat Jun 14 2025');
  await press(await button(/^save$/i));
  await vi.waitFor(() => expect(held()).toEqual(['2025-06-14T07:00 ON']));
  await switchAt('7:00 AM');
});

test('what was changed elsewhere shows when the application comes back', async () => {
  const alarm = bedside.assistant.addAlarm(at('2025-06-14T07:00'));
  await openPage();
  await switchAt('7:00 AM');
  appState.set('background');
  bedside.assistant.deleteAlarm(alarm.alarmToken);
  act(() => appState.set('active'));
  await screen.findByText('No alarms yet');
});

test('a device that moved while the application was away begins its alarms over there', async () => {
  bedside.assistant.addAlarm(at('2025-06-20T07:00'));
  await openPage();
  await switchAt('7:00 AM');
  appState.set('background');
  bedside.setTimeZone('America/Los_Angeles');
  clock.set('2025-06-14T08:00');
  act(() => appState.set('active'));
  await screen.findByText(/those of your device \(Los Angeles\)/);
  await press(await button(/^add alarm$/i));
  // At that place it's still Friday evening.
  await screen.findByText('Sat Jun 14 2025');
});

test('a list that can’t be loaded says so, and another try gets it', async () => {
  bedside.assistant.addAlarm(at('2025-06-14T07:00'));
  alarmService.refuse(503);
  await openPage();
  const retry = await button(/^try again$/i);
  expect(screen.queryByText('No alarms yet')).toBeNull();
  alarmService.recover();
  await press(retry);
  await switchAt('7:00 AM');
});

describe('a list that has been known', () => {
  const banner = () => screen.queryByRole('button', { name: /^try again$/i, hidden: true });

  beforeEach(async () => {
    initRivuzeNetwork();
    bedside.assistant.addAlarm(at('2025-06-14T07:00'));
    await openPage();
    await switchAt('7:00 AM');
  });

  test('is no longer called old once a change has succeeded', async () => {
    alarmService.refuse(503);
    appState.set('background');
    act(() => appState.set('active'));
    await vi.waitFor(() => expect(banner()).not.toBeNull());
    alarmService.recover();
    await press(await switchAt('7:00 AM'));
    await vi.waitFor(() => expect(banner()).toBeNull());
    expect(isOn(await switchAt('7:00 AM'))).toBe(false);
  });

  test('is no longer called old when the network is back, and a failure keeps its reason', async () => {
    act(network.goOffline);
    await press(await switchAt('7:00 AM'));
    await screen.findByText(/^You're offline. Check your connection/);
    await vi.waitFor(() => expect(banner()).not.toBeNull());
    alarmService.silence();
    act(network.goOnline);
    expect(banner()).toBeNull();
    screen.getByText(/^You're offline. Check your connection/);
    alarmService.recover();
  });

  test('shows by itself what has become of a change of which nobody could tell', async () => {
    alarmService.loseAnswer(4);
    await press(await switchAt('7:00 AM'));
    await screen.findByText(/^There was no answer\./);
    await press(await button(/^Got it$/));
    expect(banner()).not.toBeNull();
    act(network.goOffline);
    act(network.goOnline);
    await vi.waitFor(async () => expect(isOn(await switchAt('7:00 AM'))).toBe(false));
    expect(banner()).toBeNull();
  });
});

test('a page that has failed as a whole says so once', async () => {
  const settingsService = simulatedCloud.service('bedsideSettings');
  alarmService.refuse(503);
  settingsService.refuse(404);
  await openPage();
  const retry = await button(/^try again$/i);
  expect(toastApi.get().toast).toEqual([]);

  alarmService.recover();
  await press(retry);
  await screen.findByText('No alarms yet');
  await vi.waitFor(() =>
    expect(toastApi.get().toast.map(({ text }) => text)).toEqual([
      "There's an error retrieving the default settings.",
    ]),
  );
});

test('what the page says of its list stays beside a toast', async () => {
  bedside.assistant.addAlarm(at('2025-06-14T07:00'));
  await openPage();
  await switchAt('7:00 AM');
  alarmService.refuse(503);
  appState.set('background');
  act(() => appState.set('active'));
  await button(/^try again$/i);

  act(() => showAlarmSettingsErrorToast('get', undefined));
  await button(/^try again$/i);
});

test('what waits for an alarm that is off shows in its row and in its form', async () => {
  const { alarmToken } = bedside.assistant.addAlarm(at('2025-06-14T07:00'));
  bedside.assistant.changeAlarm(alarmToken, { status: 'OFF' });
  const pending = { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' } as const;
  await storePendingExtension(endpoint, [alarmToken], pending);
  await openPage();
  await press(await button(/^7:00 AM, Sound$/));
  expect(isOn(await screen.findByRole('switch', { name: 'Wake-up Light' }))).toBe(false);
});

const anAlarm = (time: string, fields: Partial<AlarmRecord> = {}, recurrence?: AlarmRecurrence) => {
  const [date = '', timeOfDay = ''] = time.split('T');
  return extendAlarmTriggerWithTimeAndDate({
    alarmToken: time,
    status: 'ON',
    createdTime: '2025-01-01T12:00:00Z',
    endpointIds: [],
    assets: [TONE],
    extensions: [],
    ...fields,
    trigger: {
      scheduledTime: time,
      date,
      timeOfDay: `${timeOfDay}:00`,
      timeZoneId: 'Europe/Berlin',
      ...(recurrence && { recurrence }),
    },
  });
};

test('rows say when and how, by time of day', () => {
  const smart = [{ name: 'SLEEP_TRACKING', enablement: 'ENABLED' }];
  const alarms = [
    anAlarm('2025-06-01T19:00', {}, daily),
    anAlarm('2025-06-01T07:00', { alarmToken: 'b' }, weekdays),
    anAlarm('2025-06-01T07:00', { alarmToken: 'a', extensions: smart }, daily),
    anAlarm('2025-06-14T07:00', { createdTime: '2025-02-01T12:00:00Z' }),
    anAlarm('2025-07-13T06:00', { assets: [], extensions: smart }),
    anAlarm('2025-06-14T16:01', { assets: [{ ...TONE, type: 'MUSIC' }] }),
    anAlarm('2025-06-01T20:00', {}, { freq: 'MONTHLY' }),
    anAlarm('2025-07-01T21:00', {}, { freq: 'MONTHLY' }),
  ];
  const items = orderAlarmListItems(mapAlarmsToListItems(alarms, {}));
  expect(
    items.map(({ time, timeDescriptor, alarmSchedule, alarmType }) =>
      [time, timeDescriptor, alarmSchedule, alarmType].join('|'),
    ),
  ).toEqual([
    '6:00|AM|Jul 13, 2025|Wake-up Light only',
    '7:00|AM||',
    '7:00|AM|Every Day|Smart Alarm',
    '7:00|AM|Weekdays|',
    '4:01|PM|Jun 14, 2025|',
    '7:00|PM|Every Day|',
    '8:00|PM|Repeats|',
    '9:00|PM|Jul 1, 2025|',
  ]);
});

test.each([
  ['2025-06-16T07:10', weekdays, true],
  ['2025-06-16T07:20', weekdays, false],
  ['2025-06-14T07:10', undefined, false],
  ['2025-06-16T07:10', undefined, true],
])('a light at 7:00 on weekdays and one at %s (%o) overlap: %s', (time, recurrence, overlap) => {
  const extensions = [{ name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' }];
  const first = anAlarm('2025-06-02T07:00', { extensions }, weekdays);
  expect(doAlarmsOverlap([first, anAlarm(time, { extensions }, recurrence)], 20)).toBe(overlap);
});
