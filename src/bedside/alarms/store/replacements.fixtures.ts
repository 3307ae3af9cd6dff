import type { AlarmConfiguration } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import { Endpoint } from '..';

const { bedside, devices } = simulatedPhone;

export const endpoint = new Endpoint(bedside.serialNumber, 'D9WT2L7PXK4MQS');

export const at = (time: string): AlarmConfiguration => ({
  assets: [],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' },
  ],
  trigger: { scheduledTime: `2025-06-14T${time}:00` },
});

const onDays = (date: string, byDay: string[]): AlarmConfiguration => ({
  ...at('07:00'),
  trigger: { scheduledTime: `${date}T07:00:00`, recurrence: { freq: 'WEEKLY', byDay } },
});
const withMusic = (time: string): AlarmConfiguration => ({
  ...at(time),
  assets: [{ assetId: 'song', type: 'MUSIC', displayName: 'Song' }],
});
const WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR'];

/** Alarms before and after their edits. Each edit needs 7:00 on a Saturday. */
export const edits: Readonly<
  Record<'time' | 'days' | 'music', readonly [AlarmConfiguration, AlarmConfiguration]>
> = {
  time: [at('08:00'), at('07:00')],
  days: [onDays('2025-06-16', WEEKDAYS), onDays('2025-06-14', [...WEEKDAYS, 'SA'])],
  music: [withMusic('08:00'), withMusic('07:00')],
};

/** Creates a conflicting alarm at 7:00, and the one to edit. */
export function prepareAlarms([edited] = edits.time): void {
  simulatedPhone.reset({ signedIn: true });
  devices.add();
  bedside.assistant.addAlarm(at('07:00'));
  bedside.assistant.addAlarm(edited);
}

/** The device's alarms, such as "07:00 ON". */
export const heldAlarms = (): string[] =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.timeOfDay.slice(0, 5)} ${status}`);
