import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import type { AlarmRecurrence } from '#bedside/contract';
import type { DeviceIdentifier } from '#native';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const { bedside, clock, devices, steps } = simulatedPhone;

const weekdays: AlarmRecurrence = { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'] };

const at = (scheduledTime: string, recurrence?: AlarmRecurrence) => ({
  assets: [{ assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' }],
  extensions: [],
  trigger: { scheduledTime, ...(recurrence && { recurrence }) },
});

const QUESTION = 'You already have an alarm for 7:00 AM (Weekdays). Do you want to replace it?';

/** The device's alarms by status: the days of each, or its date. */
const held = () =>
  bedside
    .alarms()
    .map(({ status, trigger }) => `${status} ${trigger.recurrence?.byDay?.join() ?? trigger.date}`);

let device: DeviceIdentifier;

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  // The test begins on a Sunday evening.
  clock.set('2025-06-15T21:00');
  device = devices.add();
  bedside.assistant.addAlarm(at('2025-06-16T07:00:00', weekdays));
});

async function openAlarms() {
  await startApplication();
  const { Endpoint } = await import('#bedside/alarms');
  await openPage('AlarmsHomePage', { endpoint: Endpoint.of(device) });
}

async function press(name: RegExp, role = 'button') {
  const control = await screen.findByRole(role, { name });
  await act(async () => void fireEvent.click(control));
}

test('a new alarm silences no day that its question doesn’t name', async () => {
  await openAlarms();
  await press(/^add alarm$/i);
  await press(/^save$/i);
  await screen.findByText(QUESTION);
  await press(/^Cancel$/);
  expect(held()).toEqual(['ON MO,TU,WE,TH,FR']);
});

test('nor does one that is switched on', async () => {
  const tuesday = bedside.assistant.addAlarm(at('2025-06-17T07:00:00'));
  bedside.assistant.changeAlarm(tuesday.alarmToken, { status: 'OFF' });
  await openAlarms();
  await press(/^Alarm at 7:00 AM, Jun 17, 2025$/, 'switch');
  await screen.findByText(QUESTION);

  // Somebody uses the voice assistant to make this alarm daily.
  const [repeating] = bedside.alarms();
  if (!repeating) throw new Error('The alarm is gone.');
  const trigger = { ...repeating.trigger, recurrence: { freq: 'DAILY' } } as const;
  bedside.assistant.changeAlarm(repeating.alarmToken, { trigger });
  await press(/^Yes, replace it$/);
  await screen.findByText(QUESTION.replace('Weekdays', 'Every Day'));
  expect(bedside.alarms()).toHaveLength(2);

  await press(/^Yes, replace it$/);
  await vi.waitFor(() => expect(held()).toEqual(['ON 2025-06-17']));
});

test('who hears that an alarm could not be replaced finds both in the list, and can try again', async () => {
  const edited = bedside.assistant.addAlarm(at('2025-06-16T08:00:00'));
  steps.refuse(`bedside-alarms.simulated.test/v1/alarms/${edited.alarmToken}`, 1);
  await openAlarms();
  await press(/^8:00 AM/);
  await press(/^Set time/);
  fireEvent.change(await screen.findByLabelText('Set time'), { target: { value: '07:00' } });
  await press(/^OK$/);
  await press(/^Update$/i);
  await press(/^Yes, replace it$/);
  await screen.findByText('An unexpected error occurred. Please try again.');
  expect(held()).toEqual(['ON 2025-06-16', 'ON 2025-06-16']);

  await press(/^Got it$/);
  await press(/^Update$/i);
  await press(/^Yes, replace it$/);
  await vi.waitFor(() => expect(held()).toEqual(['ON 2025-06-16']));
});
