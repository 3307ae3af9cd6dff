import { DateTime } from 'luxon';

import type { DeviceAlarm } from '#bedside/alarm-state';
import { Frequency, type AlarmRecord, type AlarmRecurrence } from '#bedside/contract';

import { atTime, intervalOf, recursOn } from './calendar';
import { getCurrentDateTime } from './formats';

/** When an alarm rings, and how often. All times are in the device's zone. */
export interface AlarmSchedule {
  /** The day and time. If the alarm repeats, only the time counts. */
  dateTime: DateTime;
  /** The days on which the alarm repeats. Undefined if it rings once. */
  recurrence?: AlarmRecurrence;
  /** The first day of a stored alarm that repeats. */
  firstDay?: DateTime;
}

/**
 * How many days to search for the next ringing. It's enough for every alarm that repeats within a
 * year.
 */
const MOST_DAYS_AHEAD = 366;

/** Whether the zone is known. "local" isn't, because it says nothing about another device. */
export const isKnownZone = (zone: string): boolean =>
  zone !== 'local' && DateTime.utc().setZone(zone).isValid;

function readTime({ date, timeOfDay, timeZoneId, recurrence }: AlarmRecord['trigger']): DateTime {
  if (!isKnownZone(timeZoneId)) return DateTime.invalid('unknown zone');

  const onClock = DateTime.fromISO(`${date}T${timeOfDay}`, { zone: 'utc' });
  const { year, month, day } = onClock;
  if (!onClock.isValid) return onClock;
  const time = atTime(DateTime.fromObject({ year, month, day }, { zone: timeZoneId }), onClock);

  const isSkipped = time.hour !== onClock.hour || time.minute !== onClock.minute;
  // A repeating alarm keeps its time, though this day skips it. So another day is used to store it.
  return recurrence && isSkipped ? atTime(time.minus({ days: 1 }), onClock) : time;
}

/**
 * Adds the ringing's day and time to an alarm. All answers of the alarm service go through this.
 */
export function extendAlarmTriggerWithTimeAndDate(alarm: AlarmRecord): DeviceAlarm {
  const timeAndDateInTZ = readTime(alarm.trigger);
  return { ...alarm, trigger: { ...alarm.trigger, timeAndDateInTZ } };
}

export function scheduleOf({ trigger }: DeviceAlarm): AlarmSchedule {
  const { date, recurrence, timeAndDateInTZ: dateTime } = trigger;
  if (!recurrence) return { dateTime };
  return { dateTime, recurrence, firstDay: DateTime.fromISO(date, { zone: dateTime.zone }) };
}

/**
 * The next ringing from now on. Undefined for a one-time alarm that has rung, or an unknown
 * frequency.
 */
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
 * The schedule as if it had begun long ago, because a changed alarm also rings on days before its
 * first one. An alarm of every other week keeps its weeks.
 */
export function beginToday(schedule: AlarmSchedule): AlarmSchedule {
  const { recurrence, firstDay } = schedule;
  if (!recurrence || !firstDay) return schedule;
  return { ...schedule, firstDay: firstDay.minus({ weeks: 52 * intervalOf(recurrence) }) };
}

/** The next time when the clock shows this time of day. */
export const getNextSuchTime = (dateTime: DateTime): DateTime =>
  getNextRinging({ dateTime, recurrence: { freq: Frequency.DAILY } }) ?? dateTime;

/** Whether a one-time alarm's time has passed, even if the device hasn't reported that it rang. */
export function isOver({ trigger: { recurrence, timeAndDateInTZ: time } }: DeviceAlarm): boolean {
  return !recurrence && time.isValid && time < DateTime.now();
}

/** Whether the alarm is still going to ring. */
export const isAlarmOn = (alarm: DeviceAlarm): boolean => alarm.status !== 'OFF' && !isOver(alarm);

/** The earliest ringing of all alarms that are on. */
export function findNextAlarm(alarms: readonly DeviceAlarm[]): DateTime | undefined {
  return alarms
    .filter(({ status }) => status === 'ON')
    .flatMap((alarm) => getNextRinging(scheduleOf(alarm)) ?? [])
    .toSorted((one, other) => one.toMillis() - other.toMillis())[0];
}
