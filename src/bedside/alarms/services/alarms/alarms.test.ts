import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { AlarmConfiguration } from '#bedside/contract';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { Endpoint } from '../../model/Endpoint';
import { AlarmsApiError, ErrorType, mapAlarmsApiErrorToErrorType } from '../errors';
import { createAlarmApi } from './createAlarmApi';

const { bedside, devices, steps } = simulatedPhone;
const service = simulatedCloud.service('bedsideAlarms');
const alarmApi = createAlarmApi('Test');

const weekdays = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'], interval: 1 };

const alarmAt = (
  scheduledTime: string,
  recurrence?: AlarmConfiguration['trigger']['recurrence'],
): AlarmConfiguration => ({
  assets: [{ assetId: 'system_alerts_sleep_alarm_01', type: 'TONE', displayName: 'Daybreak' }],
  extensions: [{ name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' }],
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

describe('when the service does its work and its answer is lost', () => {
  test('each change succeeds all the same', async () => {
    service.loseAnswer(1);
    const { alarmToken } = await create(alarmAt('2025-06-16T07:00:00', weekdays));
    service.loseAnswer(1);
    await alarmApi.updateAlarmConfiguration(alarmToken, alarmAt('2025-06-14T08:30:00'));
    service.loseAnswer(1);
    expect(await alarmApi.updateAlarmStatus(alarmToken, false)).toMatchObject({ status: 'OFF' });
    expect(bedside.alarms()).toHaveLength(1);

    service.loseAnswer(1);
    await alarmApi.deleteAlarm(alarmToken);
    expect(bedside.alarms()).toEqual([]);
  });

  test('and the list can’t be had either, another try finds the first alarm', async () => {
    service.loseAnswer(2);
    await expect(create(alarmAt('2025-06-14T07:00:00'))).rejects.toThrow('Network');
    const { alarmToken } = await create(alarmAt('2025-06-14T07:00:00'));
    expect(bedside.alarms()).toEqual([expect.objectContaining({ alarmToken })]);

    service.loseAnswer(2);
    await expect(alarmApi.deleteAlarm(alarmToken)).rejects.toThrow('Network');
    await alarmApi.deleteAlarm(alarmToken);
  });
});

test('a change that never arrived fails, and tells a deleted alarm from one that stayed', async () => {
  service.breakOff(1);
  await expect(create(alarmAt('2025-06-14T07:00:00'))).rejects.toThrow('Network request failed');
  expect(bedside.alarms()).toEqual([]);

  const { alarmToken } = await create(alarmAt('2025-06-14T07:00:00'));
  service.breakOff(1);
  await expect(alarmApi.updateAlarmStatus(alarmToken, false)).rejects.toThrow('Network');
  service.breakOff(1);
  await expect(alarmApi.deleteAlarm(alarmToken)).rejects.toThrow('Network');

  bedside.assistant.deleteAlarm(alarmToken);
  service.breakOff(1);
  await expect(alarmApi.updateAlarmStatus(alarmToken, false)).rejects.toMatchObject({
    errorMessageCode: 'NOT_FOUND',
  });
});

test('a change that gets no answer before its person has left isn’t followed by anything', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { alarmToken } = await create(alarmAt('2025-06-16T07:00:00', weekdays));
  const sent = service.requests().length;
  service.loseAnswer(1);
  const stop = steps.stopBefore('Network.getStatus');
  const change = alarmApi.updateAlarmStatus(alarmToken, false).catch((error: unknown) => error);
  await stop.reached;
  await Authentication.setCurrentPersonId('person-theo');
  stop.goOn();

  expect(await change).toBeInstanceOf(PersonChangedError);
  expect(service.requests()).toHaveLength(sent + 1);
});

test('a refusal keeps its code, and nobody looks for what was refused', async () => {
  await create(alarmAt('2025-06-16T07:00:00', weekdays));
  const before = service.requests().length;
  const failure = await create(alarmAt('2025-06-17T07:00:00')).catch((error: unknown) => error);
  expect(mapAlarmsApiErrorToErrorType(failure)).toBe(ErrorType.ScheduledTimeConflict);
  expect(service.requests()).toHaveLength(before + 1);
});

test('a silent service ends a change after 15 seconds, with the look for it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  service.silence();
  const outcome = vi.fn();
  void create(alarmAt('2025-06-14T07:00:00')).catch(outcome);
  await vi.advanceTimersByTimeAsync(14_000);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ name: 'TimeoutError' }));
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
