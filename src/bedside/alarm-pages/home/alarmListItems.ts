import { DateTime } from 'luxon';

import { findSound, getShownTime } from '#bedside/alarm-form';
import {
  alarmRecurrenceToString,
  createDateTimeFromISOString,
  formatAnalogueTimeWithoutPeriodIndicator,
  formatDateToLocaleString,
  getTimePeriodIndicator,
  isAlarmOn,
  isExtensionEnabled,
  withPending,
  type AlarmTrigger,
  type DeviceAlarm,
  type PendingExtensions,
} from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';

const { getString } = alarmLocalization;

/** The data of one row. */
export interface AlarmListItem {
  /** The alarm's token. */
  id: string;
  /** The time as a text, such as "7:05". */
  time: string;
  timeDescriptor: 'AM' | 'PM';
  /** The kind of alarm: "Smart Alarm", "Wake-up Light only" or "". */
  alarmType: string;
  /** The schedule, such as "Weekdays", or the day if it's more than 24 hours ahead. */
  alarmSchedule: string;
  /** Whether the alarm is still going to ring. */
  status: boolean;
  /** Whether the alarm has a tone or music. */
  hasTone: boolean;
  hasLight: boolean;
  createdTime: DateTime;
  /** The alarm, with the changes that wait for it on the phone. */
  originalAlarm: DeviceAlarm;
}

function mapAlarmType(alarm: DeviceAlarm): string {
  if (!findSound(alarm.assets)) return getString('alarm_type_wake_light_only');
  return isExtensionEnabled(alarm, 'SLEEP_TRACKING') ? getString('alarm_type_smart') : '';
}

/**
 * The day of an alarm, such as "Aug 25, 2022". Within 24 hours the time is enough, unless the alarm
 * repeats in an unknown way.
 */
function getDateLabel({ timeAndDateInTZ: time, date, recurrence }: AlarmTrigger): string {
  if (!time.isValid) return date;
  if (time.diffNow('hours').hours >= 24) return formatDateToLocaleString(time);
  return recurrence ? getString('alarm_recurrence_unknown') : '';
}

function mapAlarmToListItem(alarm: DeviceAlarm): AlarmListItem {
  const time = getShownTime(alarm);
  return {
    id: alarm.alarmToken,
    time: formatAnalogueTimeWithoutPeriodIndicator(time),
    timeDescriptor: getTimePeriodIndicator(time),
    alarmType: mapAlarmType(alarm),
    alarmSchedule: alarmRecurrenceToString(alarm.trigger.recurrence) || getDateLabel(alarm.trigger),
    status: isAlarmOn(alarm),
    hasTone: findSound(alarm.assets) !== undefined,
    hasLight: isExtensionEnabled(alarm, 'WAKE_UP_LIGHTS'),
    createdTime: createDateTimeFromISOString(alarm.createdTime),
    originalAlarm: alarm,
  };
}

export const mapAlarmsToListItems = (
  alarms: readonly DeviceAlarm[],
  pendingByToken: PendingExtensions,
): AlarmListItem[] =>
  alarms.map((alarm) => mapAlarmToListItem(withPending(alarm, pendingByToken[alarm.alarmToken])));

/** The minute of the day, on the device's clock. */
export function getMinuteOf(alarm: DeviceAlarm): number {
  const { hour, minute } = getShownTime(alarm);
  return hour * 60 + minute;
}

const compareTexts = (one: string, other: string): number => (one > other ? 1 : -1);

/**
 * Sorts alarms by time of day, whatever the date. If several ring at the same time, the newest
 * comes first.
 */
export const orderAlarmListItems = (items: readonly AlarmListItem[]): AlarmListItem[] =>
  items.toSorted(
    (one, other) =>
      getMinuteOf(one.originalAlarm) - getMinuteOf(other.originalAlarm) ||
      other.createdTime.toMillis() - one.createdTime.toMillis() ||
      compareTexts(one.alarmSchedule, other.alarmSchedule) ||
      compareTexts(one.id, other.id),
  );
