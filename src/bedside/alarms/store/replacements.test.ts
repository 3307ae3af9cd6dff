import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getAlarmsFromStore, operationsOf, registrations } from '..';
import { startAlarmStore } from '../alarms.fixtures';
import { createAlarmChanges } from './createAlarmChanges';
import { settleReplacements } from './replacements';
import { at, edits, endpoint, heldAlarms, prepareAlarms } from './replacements.fixtures';

const { bedside, steps } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const { deviceIntegration } = registrations;
const operations = operationsOf(deviceIntegration);

async function replaceFirst(configuration = at('07:00')) {
  await operations.getDeviceAlarms(endpoint);
  const [inTheWay, edited] = getAlarmsFromStore(deviceIntegration, endpoint);
  if (!inTheWay || !edited) throw new Error('The alarms are not shown.');
  return operations.replaceWithUpdatedAlarmConfigThunk(
    endpoint,
    inTheWay,
    edited.alarmToken,
    configuration,
  );
}

/** Finishes replacements as the next start does. Answers whether something is left. */
const settle = () => settleReplacements(deviceIntegration, createAlarmChanges(deviceIntegration));

beforeEach(async () => {
  prepareAlarms();
  startAlarmStore();
  // A request of an earlier test may still be running, and its failure would look like this one's.
  await operations.getDeviceAlarms(endpoint).catch(() => {});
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

test.each(Object.entries(edits))(
  'an edited alarm takes the place of the other with its new %s',
  async (_, edit) => {
    prepareAlarms(edit);
    const [, { trigger, assets }] = edit;
    await replaceFirst(edit[1]);
    expect(bedside.alarms()).toMatchObject([{ status: 'ON', trigger, assets }]);
    expect(getAlarmsFromStore(deviceIntegration, endpoint)).toHaveLength(1);
  },
);

test('one that repeats alike, but begins later, doesn’t pass for the new one', async () => {
  const [later] = bedside.alarms();
  if (!later) throw new Error('The alarm is gone.');
  const recurrence = { freq: 'DAILY' };
  const trigger = { ...later.trigger, date: '2025-06-30', recurrence };
  bedside.assistant.changeAlarm(later.alarmToken, { trigger });
  steps.refuse(`bedside-alarms.simulated.test/v1/alarms/${later.alarmToken}/configuration`, 1);

  const { scheduledTime } = at('07:00').trigger;
  const replaced = replaceFirst({ ...at('07:00'), trigger: { scheduledTime, recurrence } });
  await expect(replaced).rejects.toThrow('Network request failed');
  expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']);
});

test('one that could not be deleted stays until the person tries again', async () => {
  steps.refuse(`bedside-alarms.simulated.test/v1/alarms/${bedside.alarms()[1]?.alarmToken}`, 1);
  await expect(replaceFirst()).rejects.toThrow('Network request failed');
  expect(await settle()).toBe(false);
  expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']);

  await replaceFirst();
  expect(heldAlarms()).toEqual(['07:00 ON']);
});

test('if it cannot be saved, both go on', async () => {
  const noise = { assetId: 'x', type: 'NOISE', displayName: 'X' };
  const replaced = replaceFirst({ ...at('07:00'), assets: [noise] });

  await expect(replaced).rejects.toMatchObject({ errorMessageCode: 'INVALID_ASSET_TYPE' });
  await vi.waitFor(() => {
    expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']);
    const shown = getAlarmsFromStore(deviceIntegration, endpoint);
    expect(shown.map(({ trigger }) => trigger.timeOfDay)).toEqual(['07:00:00', '08:00:00']);
  });
});

/** Stops the service after the other alarm has moved aside. */
async function loseServiceHalfWay() {
  prepareAlarms(edits.music);
  const token = bedside.alarms()[1]?.alarmToken;
  const saving = steps.stopBefore(`bedside-alarms.simulated.test/v1/alarms/${token}/configuration`);
  const replaced = replaceFirst(edits.music[1]);
  await saving.reached;
  // Reading the list meanwhile must not treat the replacement as interrupted.
  await operations.getDeviceAlarms(endpoint);
  expect(heldAlarms()).toEqual(['07:01 ON', '08:00 ON']);
  alarmService.refuse(503);
  saving.goOn();
  await expect(replaced).rejects.toMatchObject({ name: 'AlarmsApiError' });
}

test('if the service is lost half way, both ring, and are as before once it is back', async () => {
  await loseServiceHalfWay();
  alarmService.recover();
  await vi.waitFor(() => operations.getDeviceAlarms(endpoint));
  await vi.waitFor(() => expect(heldAlarms()).toEqual(['07:00 ON', '08:00 ON']));
});

test('one that has stepped aside stays there if the person has found another use for it', async () => {
  await loseServiceHalfWay();
  const [aside] = bedside.alarms();
  if (aside) bedside.assistant.moveAlarm(aside, '09:00');
  alarmService.recover();
  expect(await settle()).toBe(false);
  expect(heldAlarms()).toEqual(['09:00 ON', '08:00 ON']);
});
