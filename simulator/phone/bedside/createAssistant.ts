import type { DateTime } from 'luxon';

import { simulatedBedsideAlarms } from '#simulator/cloud';
import type { AlarmConfiguration, AlarmRecord } from '#simulator/people';

const ALARM_KINDS = ['with music', 'every other week', 'every month', 'once'] as const;
type AlarmKind = (typeof ALARM_KINDS)[number];

const RECURRENCES: Partial<Record<AlarmKind, AlarmConfiguration['trigger']['recurrence']>> = {
  'with music': { freq: 'DAILY' },
  'every other week': { freq: 'WEEKLY', byDay: ['MO'], interval: 2 },
  'every month': { freq: 'MONTHLY' },
};

const MUSIC = {
  assetId: 'music.morning',
  type: 'MUSIC',
  displayName: 'Morning Jazz',
  artist: 'Lira',
};
const TONE = { assetId: 'system_alerts_sleep_alarm_02', type: 'TONE', displayName: 'Tide' };

/**
 * The voice assistant, which shares the device's alarms. The service refuses none of its changes.
 */
export function createAssistant(serialNumber: string, deviceTime: () => DateTime) {
  const change = (alarmToken: string, fields: Partial<AlarmRecord>) =>
    simulatedBedsideAlarms.change(serialNumber, alarmToken, fields);

  return {
    alarmKinds: ALARM_KINDS,

    /** Adds an alarm. Those of a given kind ring at 6:30, from tomorrow on. */
    addAlarm(alarm: AlarmKind | AlarmConfiguration): AlarmRecord {
      if (typeof alarm !== 'string') return simulatedBedsideAlarms.add(serialNumber, alarm);
      const tomorrow = deviceTime().plus({ days: 1 }).toISODate();
      return simulatedBedsideAlarms.add(serialNumber, {
        assets: [alarm === 'with music' ? MUSIC : TONE],
        extensions: [
          { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
          { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' },
        ],
        trigger: { scheduledTime: `${tomorrow}T06:30:00`, recurrence: RECURRENCES[alarm] },
      });
    },

    /** Moves the alarm to another time on the same day, such as "06:45". */
    moveAlarm({ alarmToken, trigger }: AlarmRecord, time: string) {
      const timeOfDay = `${time}:00`;
      const scheduledTime = `${trigger.date}T${timeOfDay}`;
      change(alarmToken, { trigger: { ...trigger, scheduledTime, timeOfDay } });
    },

    /** Changes an alarm, even to something that no application could send. */
    changeAlarm: change,
    deleteAlarm: (alarmToken: string) => simulatedBedsideAlarms.delete(serialNumber, alarmToken),
  };
}
