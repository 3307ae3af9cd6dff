import { DateTime } from 'luxon';

import type { DeviceAlarm } from '#bedside/alarm-state';
import type { AlarmConfiguration, AlarmRecurrence } from '#bedside/contract';

import { isAlarmOn } from './alarmTimes';
import { countDays, intervalOf, recursOn } from './calendar';

/** A time as the device's clock shows it. It's written in UTC, which skips no time. */
interface ClockSchedule {
  first: DateTime;
  recurrence?: AlarmRecurrence;
}

const readClock = (text: string, recurrence?: AlarmRecurrence): ClockSchedule => ({
  first: DateTime.fromISO(text, { zone: 'utc' }),
  recurrence,
});

const scheduleOfAlarm = ({ trigger }: DeviceAlarm) =>
  readClock(`${trigger.date}T${trigger.timeOfDay}`, trigger.recurrence);

const ringsOn = ({ first, recurrence }: ClockSchedule, day: DateTime): boolean =>
  recurrence ? recursOn(recurrence, first, day) : countDays(first) === countDays(day);

function ringTogether(one: ClockSchedule, other: ClockSchedule): boolean {
  const { first } = one;
  if (first.hour !== other.first.hour || first.minute !== other.first.minute) return false;

  // Earlier days don't count, because one of the alarms hasn't begun yet.
  const start = DateTime.max(first, other.first);
  const daysAhead =
    one.recurrence && other.recurrence
      ? Math.min(7 * intervalOf(one.recurrence) * intervalOf(other.recurrence), 366)
      : 1;
  return Array.from({ length: daysAhead }, (_, ahead) => start.plus({ days: ahead })).some(
    (day) => ringsOn(one, day) && ringsOn(other, day),
  );
}

const findConflicts = (
  schedule: ClockSchedule,
  alarms: readonly DeviceAlarm[],
  ownToken: string | undefined,
): DeviceAlarm[] =>
  alarms.filter(
    (other) =>
      other.alarmToken !== ownToken &&
      isAlarmOn(other) &&
      ringTogether(schedule, scheduleOfAlarm(other)),
  );

/**
 * The alarms that are on and ring in the same minute of a common day. An alarm doesn't conflict
 * with itself.
 */
export const getConflictingAlarms = (
  alarm: DeviceAlarm,
  alarms: readonly DeviceAlarm[],
): DeviceAlarm[] => findConflicts(scheduleOfAlarm(alarm), alarms, alarm.alarmToken);

/** The conflicts of an alarm that is about to be saved, in place of `edited` if there is one. */
export function getConflictingAlarmsForConfig(
  { trigger: { scheduledTime, recurrence } }: AlarmConfiguration,
  alarms: readonly DeviceAlarm[],
  edited?: DeviceAlarm,
): DeviceAlarm[] {
  return findConflicts(readClock(scheduledTime, recurrence), alarms, edited?.alarmToken);
}
