/*
 * Steps a simulated device hour by hour through ten days around a clock change, and checks that
 * the application finds the same next ringing as the device. The same five alarms serve all four
 * starts. They go in through the assistant and are read back with `bedside.alarms()`, so the
 * conversion of their triggers is tested together with the calculation.
 */
import { beforeEach, expect, test } from 'vitest';

import type { AlarmRecurrence } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import { extendAlarmTriggerWithTimeAndDate } from '..';
import { findNextAlarm } from './alarmTimes';

const { bedside, clock, devices } = simulatedPhone;

const daily: AlarmRecurrence = { freq: 'DAILY', interval: 1 };
const weekly = (interval: number, ...byDay: string[]): AlarmRecurrence => ({
  freq: 'WEEKLY',
  byDay,
  interval,
});

const HOUR_MS = 3_600_000;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

// The simulated device calculates its ringings with separate code, so the results can be compared.
test.each([
  ['Europe/Berlin', '2026-03-27T12:00'],
  ['Europe/Berlin', '2026-10-23T12:00'],
  ['America/Los_Angeles', '2026-03-06T12:00'],
  ['America/Los_Angeles', '2026-10-30T12:00'],
])('in %s, the application says for ten days from %s what the device does', (zone, from) => {
  clock.set(from);
  devices.add();
  bedside.setTimeZone(zone);
  const day = from.slice(0, 8);
  const addAt = (scheduledTime: string, recurrence?: AlarmRecurrence) =>
    bedside.assistant.addAlarm({
      assets: [],
      extensions: [],
      trigger: { scheduledTime, ...(recurrence && { recurrence }) },
    });
  addAt(`${day}28T07:00:00`);
  addAt(`${day}08T23:45:00`);
  // Both zones skip 2:30 on their spring day: 29 March in Berlin, 8 March in Los Angeles.
  addAt(`${day}01T02:30:00`, daily);
  addAt(`${day}02T06:30:00`, weekly(1, 'MO', 'WE', 'FR'));
  addAt(`${day}02T05:00:00`, weekly(2, 'SA', 'SU'));

  for (let hours = 0; hours < 240; hours += 1) {
    const next = findNextAlarm(bedside.alarms().map(extendAlarmTriggerWithTimeAndDate));
    // The hour is in both arrays so that a failure shows when the two parted.
    expect([hours, next?.toMillis()]).toEqual([hours, bedside.nextRinging()]);
    clock.jump(HOUR_MS);
  }
});
