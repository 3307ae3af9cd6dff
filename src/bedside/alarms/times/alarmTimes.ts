import { DateTime } from 'luxon';

import type { DeviceAlarm } from '#bedside/alarm-state';
import { Frequency, type AlarmRecord, type AlarmRecurrence } from '#bedside/contract';

import { atTime, intervalOf, recursOn } from './calendar';
import { getCurrentDateTime } from './formats';

/** When an alarm rings, and how often. All times stand in the device's zone. */
export interface AlarmSchedule {
  /** If the alarm repeats, the time alone counts. */
  dateTime: DateTime;
  /** Absent for an alarm that rings once. */
  recurrence?: AlarmRecurrence;
  /** The day from which on a stored alarm repeats. */
  firstDay?: DateTime;
}

/** Far enough for whatever repeats within a year. */
const MOST_DAYS_AHEAD = 366;

/** "local" is no zone that another device could have. */
export const isKnownZone = (zone: string): boolean =>
  zone !== 'local' && DateTime.utc().setZone(zone).isValid;

function readTime({ date, timeOfDay, timeZoneId, recurrence }: AlarmRecord['trigger']): DateTime {
  if (!isKnownZone(timeZoneId)) return DateTime.invalid('unknown zone');

  const onClock = DateTime.fromISO(`${date}T${timeOfDay}`, { zone: 'utc' });
  const { year, month, day } = onClock;
  if (!onClock.isValid) return onClock;
  const time = atTime(DateTime.fromObject({ year, month, day }, { zone: timeZoneId }), onClock);

  const isSkipped = time.hour !== onClock.hour || time.minute !== onClock.minute;
  // What repeats has its time on all other days, and must not be saved with that of this one.
  return recurrence && isSkipped ? atTime(time.minus({ days: 1 }), onClock) : time;
}

/** Reads when the alarm rings. Whatever the alarm service answers passes through here. */
export function extendAlarmTriggerWithTimeAndDate(alarm: AlarmRecord): DeviceAlarm {
  const timeAndDateInTZ = readTime(alarm.trigger);
  return { ...alarm, trigger: { ...alarm.trigger, timeAndDateInTZ } };
}

export function scheduleOf({ trigger }: DeviceAlarm): AlarmSchedule {
  const { date, recurrence, timeAndDateInTZ: dateTime } = trigger;
  if (!recurrence) return { dateTime };
  return { dateTime, recurrence, firstDay: DateTime.fromISO(date, { zone: dateTime.zone }) };
}

/** The next ringing from now on. None for a one-off alarm that has rung, or an unknown frequency. */
export function getNextRinging(schedule: AlarmSchedule): DateTime | undefined {
  const { dateTime, recurrence, firstDay } = schedule;
  if (!dateTime.isValid) return undefined;

  const now = getCurrentDateTime(dateTime.zone);
  if (!recurrence) return dateTime >= now ? dateTime : undefined;

  const start = firstDay && firstDay > now ? firstDay : now;
  const daysAhead = Math.min(7 * intervalOf(recurrence) + 7, MOST_DAYS_AHEAD);
  for (let ahead = 0; ahead <= daysAhead; ahead += 1) {
    const time = atTime(start.startOf('day').plus({ days: ahead }), dateTime);
    if (time >= now && recursOn(recurrence, firstDay ?? dateTime, time)) return time;
  }
  return undefined;
}

/**
 * The same, though its first day may be still to come: a changed alarm also rings on the days before
 * that one. What comes every other week keeps to its weeks.
 */
export function beginToday(schedule: AlarmSchedule): AlarmSchedule {
  const { recurrence, firstDay } = schedule;
  if (!recurrence || !firstDay) return schedule;
  return { ...schedule, firstDay: firstDay.minus({ weeks: 52 * intervalOf(recurrence) }) };
}

/** The next time that the clock shows this time of day. */
export const getNextSuchTime = (dateTime: DateTime): DateTime =>
  getNextRinging({ dateTime, recurrence: { freq: Frequency.DAILY } }) ?? dateTime;

/** A one-off alarm whose time has gone, though the device may not have reported that it rang. */
export function isOver({ trigger: { recurrence, timeAndDateInTZ: time } }: DeviceAlarm): boolean {
  return !recurrence && time.isValid && time < DateTime.now();
}

/** Whether the alarm is still to ring. */
export const isAlarmOn = (alarm: DeviceAlarm): boolean => alarm.status !== 'OFF' && !isOver(alarm);

/** The earliest ringing of all that are on. */
export function findNextAlarm(alarms: readonly DeviceAlarm[]): DateTime | undefined {
  return alarms
    .filter(({ status }) => status === 'ON')
    .flatMap((alarm) => getNextRinging(scheduleOf(alarm)) ?? [])
    .toSorted((one, other) => one.toMillis() - other.toMillis())[0];
}
