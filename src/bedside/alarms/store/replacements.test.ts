import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getAlarmsFromStore, operationsOf, registrations } from '..';
import { startAlarmStore } from '../alarms.fixtures';
import { createAlarmChanges } from './createAlarmChanges';
import { settleReplacements } from './replacements';
import { at, endpoint, heldAlarms, prepareAlarms } from './replacements.fixtures';

const { bedside, steps } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const { deviceIntegration } = registrations;
const operations = operationsOf(deviceIntegration);

async function replaceFirst() {
  await operations.getDeviceAlarms(endpoint);
  const [inTheWay, edited] = getAlarmsFromStore(deviceIntegration, endpoint);
  if (!inTheWay || !edited) throw new Error('The alarms are not shown.');
  return operations.replaceWithUpdatedAlarmConfigThunk(
    endpoint,
    inTheWay,
    edited.alarmToken,
    at('07:00'),
  );
}

beforeEach(() => {
  prepareAlarms();
  startAlarmStore();
});

test('a new alarm takes the place of the other in one change', async () => {
  await operations.getDeviceAlarms(endpoint);
  const [inTheWay] = getAlarmsFromStore(deviceIntegration, endpoint);
  if (!inTheWay) throw new Error('The alarm is not shown.');
  const before = alarmService.requests().length;
  await operations.replaceWithNewAlarm(endpoint, inTheWay, at('07:00'));

  expect(alarmService.requests().length - before).toBe(1);
  expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']);
});

test('an edited alarm takes the place of the other', async () => {
  await replaceFirst();
  expect(heldAlarms()).toEqual(['07:00 ON']);
  expect(getAlarmsFromStore(deviceIntegration, endpoint)).toHaveLength(1);
});

test('one that was replaced stays if the person has found another use for it', async () => {
  const [inTheWay] = bedside.alarms();
  if (!inTheWay) throw new Error('There is no alarm.');
  const deletion = `bedside-alarms.simulated.test/v1/alarms/${inTheWay.alarmToken}`;
  steps.refuse(deletion);
  await replaceFirst();
  expect(heldAlarms()).toEqual(['07:00 OFF', '07:00 ON']);

  bedside.assistant.moveAlarm(inTheWay, '09:00');
  steps.recover(deletion);
  const changes = createAlarmChanges(deviceIntegration);
  // Nothing waits any longer.
  expect(await settleReplacements(deviceIntegration, changes)).toBe(false);
  expect(heldAlarms()).toEqual(['09:00 OFF', '07:00 ON']);
});

test('if it cannot be saved, the other goes on', async () => {
  await operations.getDeviceAlarms(endpoint);
  const [inTheWay, edited] = getAlarmsFromStore(deviceIntegration, endpoint);
  if (!inTheWay || !edited) throw new Error('The alarms are not shown.');
  const replaced = operations.replaceWithUpdatedAlarmConfigThunk(
    endpoint,
    inTheWay,
    edited.alarmToken,
    { ...at('07:00'), assets: [{ assetId: 'x', type: 'NOISE', displayName: 'X' }] },
  );

  await expect(replaced).rejects.toMatchObject({ errorMessageCode: 'INVALID_ASSET_TYPE' });
  await vi.waitFor(() => {
    expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']);
    const shown = getAlarmsFromStore(deviceIntegration, endpoint);
    expect(shown.map(({ status }) => status)).toEqual(['ON', 'ON']);
  });
});

test('if the service is lost half way, the other goes on once it is back', async () => {
  const token = bedside.alarms()[1]?.alarmToken;
  const saving = steps.stopBefore(`bedside-alarms.simulated.test/v1/alarms/${token}/configuration`);
  const replaced = replaceFirst();
  await saving.reached;
  // A list that is read meanwhile takes nothing for interrupted.
  await operations.getDeviceAlarms(endpoint);
  expect(heldAlarms()).toEqual(['07:00 OFF', '08:00 ON']);
  alarmService.refuse(503);
  saving.goOn();
  await expect(replaced).rejects.toMatchObject({ name: 'AlarmsApiError' });

  alarmService.recover();
  await vi.waitFor(() => operations.getDeviceAlarms(endpoint));
  await vi.waitFor(() => expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']));
});
