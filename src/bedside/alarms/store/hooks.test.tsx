/*
 * Checks the text about the next alarm against a simulated phone and cloud, with fake timers. Each
 * test starts on a Friday at 06:59:50, prepares alarms, draws the component with show and compares
 * the paragraphs that shown collects. Time moves on through pass, and leaving and reopening the
 * application is played through appState.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { AlarmConfiguration, AlarmRecurrence } from '#bedside/contract';
import { RivuzeStoreProvider } from '#core/store';
import type { DeviceIdentifier } from '#native';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { useNextAlarmText } from '..';
import { startAlarmStore } from '../alarms.fixtures';

const { appState, bedside, clock, devices } = simulatedPhone;
const alarmService = simulatedCloud.service('bedsideAlarms');

const daily: AlarmRecurrence = { freq: 'DAILY', interval: 1 };
const at = (scheduledTime: string, recurrence?: AlarmRecurrence): AlarmConfiguration => ({
  assets: [],
  extensions: [],
  trigger: { scheduledTime, ...(recurrence && { recurrence }) },
});

let device: DeviceIdentifier;
const drawn = vi.fn<() => void>();

function NextAlarm() {
  const text = useNextAlarmText(device);
  drawn();
  return <p>{text ?? 'Nothing known'}</p>;
}

/**
 * Runs inside act, so React has applied the updates caused by timers and answers before the next
 * check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const shown = () => screen.getAllByRole('paragraph').map(({ textContent }) => textContent);

async function show(count = 1) {
  render(
    <RivuzeStoreProvider>
      {Array.from({ length: count }, (_, index) => (
        <NextAlarm key={index} />
      ))}
    </RivuzeStoreProvider>,
  );
  // Leaves time for the first answer. The clock then stands at 06:59:51.
  await pass(1000);
}

// Code loads in real time, so this comes before the fake timers.
beforeAll(async () => {
  await import('../services/createServices');
  await import('./replacements');
});

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  clock.set('2025-06-13T06:59:50');
  startAlarmStore();
  device = devices.add();
  drawn.mockClear();
});

test('header and card ask once, and know nothing until there is an answer', async () => {
  alarmService.refuse(503);
  await show(2);
  await pass(10_000);
  expect(shown()).toEqual(['Nothing known', 'Nothing known']);

  alarmService.recover();
  // Counted after the failed attempts, so the difference covers only the return to the front. Both
  // components load then, but share one request.
  const before = alarmService.requests().length;
  appState.set('background');
  appState.set('active');
  await pass(1000);
  expect(shown()).toEqual(['No alarms set', 'No alarms set']);
  expect(alarmService.requests().length - before).toBe(1);
});

test('as one alarm rings, the next one shows', async () => {
  bedside.assistant.addAlarm(at('2025-06-13T07:00:00'));
  bedside.assistant.addAlarm(at('2025-06-13T09:05:00', daily));
  await show();
  expect(shown()).toEqual(['Next alarm: 7:00 AM']);
  // Moves the clock to 07:00:01, just past the first alarm. The hook's timer is due one
  // millisecond after the ringing.
  await pass(10_000);
  expect(shown()).toEqual(['Next alarm: 9:05 AM']);
});

test('an alarm that repeats in an unknown way isn’t said to be none', async () => {
  bedside.assistant.addAlarm('every month');
  await show();
  // The alarm is on but has no known next time, so the hook gives undefined rather than null.
  expect(shown()).toEqual(['Nothing known']);
});

test('what the voice assistant has changed shows when the application comes back', async () => {
  const alarm = bedside.assistant.addAlarm(at('2025-06-13T07:00:00', daily));
  await show();
  appState.set('background');
  bedside.assistant.moveAlarm(alarm, '08:15');
  appState.set('active');
  await pass(1000);
  expect(shown()).toEqual(['Next alarm: 8:15 AM']);
});

test('an alarm of next month is waited for in days, and told by its weekday in time', async () => {
  bedside.assistant.addAlarm(at('2025-07-20T07:00:00'));
  await show();
  // The alarm is 37 days away, more than the roughly 24.8 days a setTimeout can hold. The hook
  // waits only until midnight, so a quiet minute must bring no new drawing.
  const before = drawn.mock.calls.length;
  await pass(60_000);
  expect(drawn.mock.calls.length).toBe(before);
  expect(shown()).toEqual(['Next alarm: Jul 20, 7:00 AM']);

  // One second before midnight, July 20 is still seven days off and shows as a date. Coming to the
  // front sets the timer anew, and after midnight, six days ahead, the weekday shows.
  clock.set('2025-07-13T23:59:59');
  appState.set('background');
  appState.set('active');
  await pass(100);
  expect(shown()).toEqual(['Next alarm: Jul 20, 7:00 AM']);
  await pass(2000);
  expect(shown()).toEqual(['Next alarm: Sun, 7:00 AM']);
});
