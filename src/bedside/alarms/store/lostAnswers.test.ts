import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { AlarmConfiguration } from '#bedside/contract';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { Endpoint, operationsOf, registrations } from '..';
import { startAlarmStore } from '../alarms.fixtures';

const { bedside, devices, network, steps } = simulatedPhone;
const service = simulatedCloud.service('bedsideAlarms');
const operations = operationsOf(registrations.deviceIntegration);

const at = (time: string): AlarmConfiguration => ({
  assets: [{ assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' }],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' },
  ],
  trigger: { scheduledTime: `2025-06-14T${time}:00` },
});
const held = () =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.timeOfDay.slice(0, 5)} ${status}`);

let endpoint: Endpoint;
const create = (time = '07:00') => operations.createDeviceAlarm(endpoint, at(time));

/** Lets that time pass, and answers the operation's result or failure. */
async function after<Answer>(seconds: number, operation: Promise<Answer>): Promise<Answer> {
  operation.catch(() => {});
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  return operation;
}

// Code loads in real time, so this comes before the fake timers.
beforeAll(async () => {
  await import('../services/createServices');
  await import('./replacements');
});

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  startAlarmStore();
  endpoint = Endpoint.of(devices.add());
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  service.delay(6000);
});

test('what a slow service has done never counts as failed, though its answer is lost', async () => {
  service.loseAnswer(1);
  const { alarmToken } = await after(16, create());
  expect(held()).toEqual(['07:00 ON']);

  service.loseAnswer(1);
  await after(16, operations.updateDeviceAlarmConfiguration(endpoint, alarmToken, at('08:00')));
  service.loseAnswer(1);
  await after(16, operations.updateDeviceAlarmStatus(endpoint, alarmToken, false));
  expect(held()).toEqual(['08:00 OFF']);

  service.loseAnswer(1);
  await after(16, operations.deleteDeviceAlarm(endpoint, alarmToken));
  expect(held()).toEqual([]);
});

test.each([
  ['was made', () => service.loseAnswer(4)],
  ['never arrived', () => void setTimeout(() => network.goOffline(), 1000)],
])('an alarm that %s, and nobody could tell, is saved by another try', async (_, disturb) => {
  disturb();
  await expect(after(40, create())).rejects.toMatchObject({ name: 'UnsettledChangeError' });
  network.goOnline();
  await after(40, create());
  expect(held()).toEqual(['07:00 ON']);
});

test('what never arrived has failed, and a deleted alarm is told from one that stayed', async () => {
  service.breakOff(1);
  await expect(after(16, create())).rejects.toThrow('Network request failed');

  const { alarmToken } = await after(10, create());
  const switchOff = () => operations.updateDeviceAlarmStatus(endpoint, alarmToken, false);
  service.breakOff(1);
  await expect(after(16, switchOff())).rejects.toThrow('Network request failed');
  bedside.assistant.deleteAlarm(alarmToken);
  service.breakOff(1);
  await expect(after(16, switchOff())).rejects.toMatchObject({ errorMessageCode: 'NOT_FOUND' });
});

test('a silent service is given up, with the look for what has become of the change', async () => {
  service.silence();
  await expect(after(61, create())).rejects.toMatchObject({ name: 'UnsettledChangeError' });
});

test('a change that was given up never comes after the next one', async () => {
  const { alarmToken } = await after(10, create());
  const move = (time: string) =>
    operations.updateDeviceAlarmConfiguration(endpoint, alarmToken, at(time));
  service.delay(150_000);
  await expect(after(100, move('08:00'))).rejects.toMatchObject({ name: 'UnsettledChangeError' });
  service.delay(0);
  await after(10, move('09:00'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(held()).toEqual(['09:00 ON']);
});

test('a change that gets no answer before its person has left isn’t followed by anything', async () => {
  service.delay(0);
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { alarmToken } = await create();
  await operations.getDeviceAlarms(endpoint);
  const sent = service.requests().length;
  service.loseAnswer(1);
  const stop = steps.stopBefore('Network.getStatus');
  const change = operations
    .updateDeviceAlarmStatus(endpoint, alarmToken, false)
    .catch((error: unknown) => error);
  await stop.reached;
  await Authentication.setCurrentPersonId('person-theo');
  stop.goOn();

  expect(await change).toBeInstanceOf(PersonChangedError);
  expect(service.requests()).toHaveLength(sent + 1);
});
