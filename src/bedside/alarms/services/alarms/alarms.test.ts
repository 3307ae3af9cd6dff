import { beforeEach, expect, test } from 'vitest';

import type { AlarmConfiguration } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import { Endpoint } from '../../model/Endpoint';
import { AlarmsApiError, ErrorType, mapAlarmsApiErrorToErrorType } from '../errors';
import { createAlarmApi } from './createAlarmApi';

const { bedside, devices } = simulatedPhone;
const alarmApi = createAlarmApi('Test');

const weekdays = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'], interval: 1 };

const alarmAt = (
  scheduledTime: string,
  recurrence?: AlarmConfiguration['trigger']['recurrence'],
): AlarmConfiguration => ({
  assets: [{ assetId: 'system_alerts_sleep_alarm_01', type: 'TONE', displayName: 'Daybreak' }],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' },
  ],
  trigger: { scheduledTime, recurrence },
});

let endpoint: Endpoint;

const create = (configuration: AlarmConfiguration) =>
  alarmApi.createAlarm({ endpointId: endpoint.endpointId, ...configuration });

// It is Friday, 13 June 2025, 15:00.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  endpoint = Endpoint.of(devices.add());
});

test('alarms are made, changed, switched off, listed and deleted', async () => {
  const { alarmToken } = await create(alarmAt('2025-06-16T07:00:00', weekdays));
  await alarmApi.updateAlarmStatus(alarmToken, false);
  const changed = await alarmApi.updateAlarmConfiguration(
    alarmToken,
    alarmAt('2025-06-14T08:30:00'),
  );
  expect(changed).toMatchObject({ alarmToken, status: 'OFF' });
  expect(changed.trigger.timeAndDateInTZ.toISO()).toBe('2025-06-14T08:30:00.000+02:00');
  expect(await alarmApi.getAlarms(endpoint)).toEqual([changed]);

  await alarmApi.deleteAlarm(alarmToken);
  expect(await alarmApi.getAlarms(endpoint)).toEqual([]);
});

test('a refusal keeps its code', async () => {
  await create(alarmAt('2025-06-16T07:00:00', weekdays));
  const failure = await create(alarmAt('2025-06-17T07:00:00')).catch((error: unknown) => error);
  expect(mapAlarmsApiErrorToErrorType(failure)).toBe(ErrorType.ScheduledTimeConflict);
});

test('what the voice assistant has set keeps all that the application doesn’t know', async () => {
  const alarm = bedside.assistant.addAlarm('with music');
  const [read] = await alarmApi.getAlarms(endpoint);
  expect(read?.assets).toEqual(alarm.assets);
});

test.each([
  [new AlarmsApiError('', 'UNAUTHORIZED'), ErrorType.UnactionableError],
  [new AlarmsApiError('', 'DEVICE_NOT_REACHABLE'), ErrorType.DeviceNotReachable],
  [new AlarmsApiError('', 'TOMORROWS_CODE'), ErrorType.UnknownError],
  [new AlarmsApiError(''), ErrorType.UnknownError],
  [{ errorMessageCode: 'NOT_FOUND' }, ErrorType.UnknownError],
])('%o is of type %i', (error, type) => {
  expect(mapAlarmsApiErrorToErrorType(error)).toBe(type);
});
