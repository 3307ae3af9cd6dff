import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { getLastVisitedOOBEWorkflowName, WorkflowName } from '#onboarding/progress';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { until } from '../flow/setUp.fixtures';
import { connectDevice, openWorkflow, press, reachFirstAlarm, see } from './workflow.fixtures';

const { bedside, clock, devices, steps, systemBack } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');
const ALARM = 'bedside-alarms.simulated.test/v1/alarms/alarm-1';
const SMART_DEFAULT = 'Alerts.Alarms.SleepTracking.defaultEnablement';

// It is a Friday.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  clock.set('2025-06-13T15:00');
});

const held = () =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.scheduledTime.slice(0, 16)} ${status}`);

async function pickTime(value: string) {
  await press(/^Set time/);
  await see('Set time');
  fireEvent.change(screen.getByLabelText('Set time'), { target: { value } });
  await press('OK');
}

test('the first alarm rings on the next working day, at the chosen time', async () => {
  const { onComplete } = await openWorkflow();
  await connectDevice();
  await pickTime('06:45');
  await press('Next');
  await see('Weekdays');
  await press('Turn on alarm');

  expect(onComplete).toHaveBeenCalledOnce();
  // A restart continues at this step.
  expect(await getLastVisitedOOBEWorkflowName()).toBe(WorkflowName.permissionRequest);
  expect(held()).toEqual(['2025-06-16T06:45 ON']);
  expect(bedside.alarms()[0]?.trigger.recurrence?.byDay).toEqual(['MO', 'TU', 'WE', 'TH', 'FR']);
  clock.set('2025-06-16T12:00');
  expect(bedside.rang()).toEqual([
    expect.objectContaining({ time: '2025-06-16T06:45', hasLight: true, sound: expect.anything() }),
  ]);
});

test('it counts on the device’s clock', async () => {
  await openWorkflow();
  await connectDevice();
  // At the device it's 6:00 on Monday, while at the phone 15:00 has passed.
  clock.set('2025-06-16T15:00');
  bedside.setTimeZone('America/Los_Angeles');
  await press('Next');
  await see('Turn on alarm');
  await press('Turn on alarm');
  expect(held()).toEqual(['2025-06-16T07:00 ON']);
});

test('what is changed in the form is saved with the page’s button alone', async () => {
  const { onComplete } = await openWorkflow();
  await reachFirstAlarm();
  await press('Edit alarm');
  await pickTime('08:10');
  await press(/^save$/i);
  await see(/at 8:10 AM/);
  expect(held()).toEqual([]);
  await press('Turn on alarm');
  expect(held()).toEqual(['2025-06-16T08:10 ON']);
  expect(onComplete).toHaveBeenCalledOnce();
});

test('what later alarms get is changed only once the first alarm is saved', async () => {
  await openWorkflow();
  await reachFirstAlarm();
  await press('Edit alarm');
  await see('Smart Alarm');
  fireEvent.click(screen.getByRole('switch', { name: 'Smart Alarm' }));
  await press(/^save$/i);
  await press('Add to future alarms');
  await see('Your first alarm');
  bedside.setMostAlarms(0);
  await press('Turn on alarm');
  await press('Got it');
  expect(bedside.settings()[SMART_DEFAULT]).toBe('DISABLED');

  bedside.setMostAlarms(10);
  await press('Turn on alarm');
  expect(bedside.settings()[SMART_DEFAULT]).toBe('ENABLED');
});

test('an alarm that the service refuses keeps the person on the page, with the reason', async () => {
  const { onComplete } = await openWorkflow();
  await reachFirstAlarm();
  bedside.setMostAlarms(0);
  await press('Turn on alarm');
  await press('Got it');
  expect(onComplete).not.toHaveBeenCalled();

  bedside.setMostAlarms(10);
  await press('Turn on alarm');
  expect(onComplete).toHaveBeenCalledOnce();
  expect(held()).toHaveLength(1);
});

test.each<[string, () => unknown, string[]]>([
  ['keeps the alarm, but off', () => {}, ['2025-06-16T07:00 OFF']],
  ['leaves no alarm that can’t be switched off', () => steps.refuse(`${ALARM}/status`), []],
  ['needs no service', () => alarmService.refuse(503), []],
])('"Not right now" %s', async (_, cause, expected) => {
  const { onComplete } = await openWorkflow();
  await reachFirstAlarm();
  cause();
  await press('Not right now');
  await until(() => onComplete.mock.calls.length > 0);
  expect(onComplete).toHaveBeenCalledOnce();
  expect(held()).toEqual(expected);
});

test('an alarm that can be neither switched off nor deleted isn’t passed over', async () => {
  const { onComplete } = await openWorkflow();
  await reachFirstAlarm();
  steps.refuse(`${ALARM}/status`);
  steps.refuse(ALARM);
  await press('Not right now');
  await press('Got it');
  expect(onComplete).not.toHaveBeenCalled();

  steps.recover(`${ALARM}/status`);
  await press('Not right now');
  expect(onComplete).toHaveBeenCalledOnce();
  expect(held()).toEqual(['2025-06-16T07:00 OFF']);
});

test('who goes back while the alarm is saved, and chooses another time, has one alarm', async () => {
  const { onComplete } = await openWorkflow();
  await reachFirstAlarm();
  const answer = steps.stopAfter('bedside-alarms.simulated.test/v1/alarms');
  fireEvent.click(screen.getByText('Turn on alarm'));
  await answer.reached;
  await press(/back/i);
  await see('When do you get up?');
  answer.goOn();
  await pickTime('06:30');
  await press('Next');
  await see('Turn on alarm');
  expect(onComplete).not.toHaveBeenCalled();
  await press('Turn on alarm');
  expect(held()).toEqual(['2025-06-16T06:30 ON']);
  expect(onComplete).toHaveBeenCalledOnce();
});

test('the first page leads back to device selection, also when nothing lies beneath', async () => {
  for (const isAlone of [false, true]) {
    const { pageInFront, unmount } = await openWorkflow({ isAlone });
    await press(/back/i);
    expect(pageInFront().name).toBe(WorkflowName.deviceSelection);
    unmount();
  }
});

test('the system’s back button leaves each step of the placement for the one before', async () => {
  await openWorkflow();
  await press('Right');
  await press('Next');
  await see('Keep it close');
  expect(document.activeElement).toBe(screen.getByText('Keep it close'));
  act(() => systemBack.press());
  await see('Put it beside your bed');
  act(() => systemBack.press());
  await see(/Which side/);
});

test.each([
  ['made, but not heard of', 'bedside-alarms.simulated.test/v1/alarms', 1],
  ['noted', 'personRecord:bedside.setUpAlarm', 2],
])('a first alarm that a stopped set-up has %s is no second one', async (_, step, nth) => {
  const start = () => launch(() => import('./workflow.fixtures'));
  const first = await start();
  const stopped = await first.openWorkflow();
  await first.reachFirstAlarm();
  const stop = steps.stopAfter(step, nth);
  fireEvent.click(screen.getByText('Turn on alarm'));
  await stop.reached;
  simulatedPhone.kill();
  stopped.unmount();
  stop.goOn();

  const second = await start();
  const { onComplete, unmount } = await second.openWorkflow({ isAlone: true });
  onTestFinished(unmount);
  await second.press('Left');
  await second.see('When do you get up?');
  await second.press('Next');
  await second.see('Turn on alarm');
  await second.press('Turn on alarm');
  expect(onComplete).toHaveBeenCalledOnce();
  expect([devices.list(), held()]).toEqual([[expect.anything()], ['2025-06-16T07:00 ON']]);
});
