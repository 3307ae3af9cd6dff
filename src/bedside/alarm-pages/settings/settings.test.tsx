import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { Endpoint, operationsOf, registrations } from '#bedside/alarms';
import type { AlarmAsset, AlarmExtension } from '#bedside/contract';
import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { Authentication } from '#platform/authentication';
import { initRivuzeNetwork } from '#platform/utilities';
import { SettingsManager } from '#settings/framework';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson, renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { deviceIntegrationManifest } from '../manifest';
import { registerOrvelAlarmsSectionPlacement } from './registerOrvelAlarmsSectionPlacement';

const { bedside, clock, devices, network, steps } = simulatedPhone;
const settingsService = simulatedCloud.service('bedsideSettings');
const lightingService = simulatedCloud.service('bedsideLighting');

const TONE = { assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' };
const LIGHT: AlarmExtension = { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' };

let endpoint: Endpoint;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await forgetPerson();
  clock.set('2025-06-13T15:00');
  endpoint = Endpoint.of(devices.add());
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

function addAlarm(time: string, assets: AlarmAsset[] = [TONE], status: 'ON' | 'OFF' = 'ON') {
  const trigger = {
    scheduledTime: `2025-06-14T${time}:00`,
    recurrence: { freq: 'DAILY' },
  } as const;
  const { alarmToken } = bedside.assistant.addAlarm({ assets, extensions: [LIGHT], trigger });
  bedside.assistant.changeAlarm(alarmToken, { status });
  return alarmToken;
}

const open = (page: keyof typeof deviceIntegrationManifest.pages, params: object = { endpoint }) =>
  renderPages(deviceIntegrationManifest.pages, page, params, {
    slices: { deviceIntegrationDomain: deviceIntegrationManifest },
  });

async function press(name: string | RegExp, role = 'button') {
  const control = await screen.findByRole(role, { name });
  await waitFor(() => expect(control.getAttribute('aria-busy')).not.toBe('true'));
  await act(async () => void fireEvent.click(control));
}

const findSwitch = (name: string, checked: boolean) =>
  screen.findByRole('switch', { name, checked, busy: false });

async function slide(name: string, value: number) {
  const slider = await screen.findByRole<HTMLInputElement>('slider', { name });
  await waitFor(() => expect(slider.getAttribute('aria-disabled')).toBe('false'));
  fireEvent.change(slider, { target: { value } });
  await act(async () => void fireEvent.pointerUp(slider));
}

/** The extensions that each alarm has switched on, by time. */
const extensions = () =>
  Object.fromEntries(
    bedside
      .alarms()
      .map((alarm) => [
        alarm.trigger.timeOfDay.slice(0, 5),
        alarm.extensions.flatMap(({ name, enablement }) => (enablement === 'ENABLED' ? name : [])),
      ]),
  );
const toasts = () => toastApi.get().toast.map(({ text }) => text);

describe('a default that is switched', () => {
  test('reaches all alarms: at once those that are on, the others once they are', async () => {
    addAlarm('07:00');
    const off = addAlarm('08:30', [TONE], 'OFF');
    await open('AlarmsSettingsPage');
    await press('Smart Alarm', 'switch');
    await press('Add to all alarms');
    await findSwitch('Smart Alarm', true);
    expect(extensions()).toEqual({
      '07:00': ['SLEEP_TRACKING', 'WAKE_UP_LIGHTS'],
      '08:30': ['WAKE_UP_LIGHTS'],
    });

    await operationsOf(registrations.deviceIntegration).updateDeviceAlarmStatus(
      endpoint,
      off,
      true,
    );
    expect(extensions()['08:30']).toEqual(['SLEEP_TRACKING', 'WAKE_UP_LIGHTS']);
  });

  test('leaves the alarms alone if it’s meant for future ones', async () => {
    addAlarm('07:00');
    await open('AlarmsSettingsPage');
    await press('Wake-up Light', 'switch');
    await press('Future alarms only');
    await findSwitch('Wake-up Light', false);
    expect(bedside.lights().WAKE_UP_ALARM.defaultEnablement).toBe('DISABLED');
    expect(extensions()).toEqual({ '07:00': ['WAKE_UP_LIGHTS'] });
  });

  test('takes no light from an alarm that has nothing else', async () => {
    addAlarm('07:00');
    addAlarm('08:00', []);
    await open('AlarmsSettingsPage');
    await press('Wake-up Light', 'switch');
    await press('Remove from all alarms');
    await findSwitch('Wake-up Light', false);
    expect(extensions()).toEqual({ '07:00': [], '08:00': ['WAKE_UP_LIGHTS'] });
    expect(toasts()).toEqual([]);
  });

  test('doesn’t undo another that is switched at the same time', async () => {
    addAlarm('07:00');
    await open('AlarmsSettingsPage');
    simulatedCloud.service('bedsideAlarms').delay(30);
    await press('Smart Alarm', 'switch');
    await press('Add to all alarms');
    await press('Wake-up Light', 'switch');
    await press('Remove from all alarms');
    await findSwitch('Smart Alarm', true);
    await findSwitch('Wake-up Light', false);
    expect(extensions()).toEqual({ '07:00': ['SLEEP_TRACKING'] });
  });

  test('names the alarms that didn’t get it', async () => {
    addAlarm('07:00');
    const refused = addAlarm('08:30');
    await open('AlarmsSettingsPage');
    steps.refuse(`bedside-alarms.simulated.test/v1/alarms/${refused}/configuration`);
    await press('Smart Alarm', 'switch');
    await press('Add to all alarms');
    await findSwitch('Smart Alarm', true);
    expect(extensions()['07:00']).toContain('SLEEP_TRACKING');
    expect(toasts()).toEqual(['Failed to apply Smart Alarm to 8:30 AM alarm. Please try again.']);
  });

  test('names nobody’s alarms to the next person', async () => {
    const refused = addAlarm('08:30');
    await open('AlarmsSettingsPage');
    const change = `bedside-alarms.simulated.test/v1/alarms/${refused}/configuration`;
    steps.refuse(change);
    const stop = steps.stopBefore(change);
    await press('Smart Alarm', 'switch');
    await press('Add to all alarms');
    await act(() => stop.reached);
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await act(() => Authentication.setCurrentPersonId('person-theo'));
    stop.goOn();
    await findSwitch('Smart Alarm', true);
    expect(toasts()).toEqual([]);
  });

  test('stays as it was, with all alarms, if the device is away', async () => {
    addAlarm('07:00');
    await open('AlarmsSettingsPage');
    bedside.unplug();
    await press('Wake-up Light', 'switch');
    await press('Remove from all alarms');
    await screen.findByRole('heading', { name: /^Your device must be online/ });
    await findSwitch('Wake-up Light', true);
    expect(extensions()).toEqual({ '07:00': ['WAKE_UP_LIGHTS'] });
  });
});

test('settings that couldn’t be read can’t be changed until they have been', async () => {
  settingsService.refuse(404);
  await open('AlarmsSettingsPage');
  await screen.findByText("There's an error retrieving the default settings.");
  const volume = screen.getByRole<HTMLInputElement>('slider', { name: 'Alarm volume' });
  expect(volume.getAttribute('aria-disabled')).toBe('true');

  settingsService.recover();
  await act(async () => void fireEvent.click(screen.getByText('Try again')));
  await slide('Alarm volume', 40);
  await waitFor(() => expect(bedside.settings()['Alerts.volume']).toBe(40));
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a light that has become unknown while the sheet was open changes only as it was asked to', async () => {
  const operations = operationsOf(registrations.deviceIntegration);
  const wakeLightConfiguration = { brightness: 30, duration: 45 };
  await operations.updateWakeLightSettingsThunk(endpoint, {
    wakeLightToggle: true,
    wakeLightConfiguration,
  });
  await open('AlarmsSettingsPage');
  await press('Wake-up Light', 'switch');
  lightingService.refuse(500);
  await act(() => operations.getDeviceSettingsThunk(endpoint).catch(() => {}));
  lightingService.recover();

  await press('Remove from future alarms');
  await findSwitch('Wake-up Light', false);
  expect(bedside.lights().WAKE_UP_ALARM).toMatchObject({
    duration: 'PT45M',
    endBrightness: '30',
    defaultEnablement: 'DISABLED',
  });
});

test('the light keeps what isn’t changed, and is shown as it was last chosen', async () => {
  await open('AlarmsSettingsPage');
  await slide('Light duration', 45);
  lightingService.delay(30);
  await slide('Max brightness', 30);
  await press(/^preview brightness$/i);
  await waitFor(() => expect(bedside.lamp()).toBe(30));
  await waitFor(() =>
    expect(bedside.lights().WAKE_UP_ALARM).toMatchObject({
      duration: 'PT45M',
      endBrightness: '30',
      defaultEnablement: 'ENABLED',
    }),
  );
});

test('the sunset light goes back if a change of it fails, also for who has left the page', async () => {
  const params = { endpoint, sunsetLightBrightness: 100, sunsetLightDuration: 30 };
  const { unmount } = await open('SunsetLightSettingsPage', params);
  await slide('Starting brightness', 60);
  await waitFor(() => expect(bedside.lights().SLEEP_TIMER.startBrightness).toBe('60'));

  lightingService.refuse(500);
  await slide('Starting brightness', 20);
  await waitFor(() => expect(toasts()).toHaveLength(1));
  const slider = screen.getByRole<HTMLInputElement>('slider', { name: 'Starting brightness' });
  expect(slider.value).toBe('60');

  lightingService.recover();
  lightingService.delay(30);
  bedside.unplug();
  await slide('Light duration', 10);
  unmount();
  await waitFor(() => expect(toasts()).toHaveLength(2));
});

test('without a network a change says so, and what was chosen last stands', async () => {
  initRivuzeNetwork();
  const params = { endpoint, sunsetLightBrightness: 100, sunsetLightDuration: 30 };
  await open('SunsetLightSettingsPage', params);
  network.goOffline();
  await slide('Starting brightness', 60);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^You're offline/)]));
  const slider = screen.getByRole<HTMLInputElement>('slider', { name: 'Starting brightness' });
  expect(slider.value).toBe('100');
  // Otherwise, the application would still be offline in the next test.
  network.goOnline();
});

test('a row whose value is late has its place already', async () => {
  initializeDeviceInformationHandler(deviceInformationHandler);
  lightingService.silence();
  await open('SleepSettingsPage');
  await screen.findByRole('group', { name: 'Sunset light, No data' });
});

test('the main settings page leads to the alarms of who has a bedside device', async () => {
  initializeDeviceInformationHandler(deviceInformationHandler);
  registerOrvelAlarmsSectionPlacement();
  const findRows = async () => {
    const pageSlotMappings = { SettingsMain: ['OrvelAlarmsSection'] };
    const placements = await SettingsManager.getInstance().getPlacements({
      getPlacementsRequest: { requestContext: {}, pageSlotMappings },
    });
    return placements.flatMap(({ widgetPlacements }) => widgetPlacements);
  };
  devices.add({ namespace: endpoint.deviceType, identifier: 'SECOND' });
  expect(await findRows()).toHaveLength(1);

  devices.list().forEach(devices.remove);
  expect(await findRows()).toEqual([]);
});
