import { DateTime } from 'luxon';

import type { DeviceAlarm, DeviceSettings } from '#bedside/alarm-state';
import { isAndroid } from '#native';

import { isKnownZone } from './alarmTimes';
import { atTime, countDays } from './calendar';
import { getCurrentDateTime } from './formats';

/** The device's zone: its setting, or else that of one of its alarms, or else the phone's. */
export function getDeviceTimeZone(
  settings: Pick<DeviceSettings, 'alarmPreferences'> | undefined,
  alarms: readonly DeviceAlarm[] | undefined,
): string {
  const candidates = [
    settings?.alarmPreferences.timeZoneId ?? '',
    ...(alarms ?? []).map(({ trigger }) => trigger.timeZoneId),
  ];
  return candidates.find((zone) => isKnownZone(zone)) ?? DateTime.local().zoneName;
}

/** The zone in which `RivuzeDatePicker` writes its dates. */
const pickerZone = () => (isAndroid() ? 'default' : 'utc');

/** The same day in the form that `RivuzeDatePicker` needs. */
export const toPickerDate = ({ year, month, day }: DateTime): Date =>
  DateTime.fromObject({ year, month, day, hour: 12 }, { zone: pickerZone() }).toJSDate();

/**
 * Moves `dateTime` to the day that `RivuzeDatePicker` has returned. Its time and zone stay the
 * same.
 */
export function moveToPickedDay(dateTime: DateTime, picked: Date): DateTime {
  const { year, month, day } = DateTime.fromJSDate(picked, { zone: pickerZone() });
  return atTime(dateTime.set({ year, month, day }), dateTime);
}

/**
 * Changes the time of day. The clock may skip that on this day, so a repeating alarm uses one that
 * has it.
 */
export function moveToPickedTime(
  dateTime: DateTime,
  picked: Pick<DateTime, 'hour' | 'minute'>,
  isRepeating: boolean,
): DateTime {
  const time = atTime(dateTime, picked);
  return isRepeating && time.hour !== picked.hour ? atTime(time.minus({ days: 1 }), picked) : time;
}

const timeOfDay = (dateTime: DateTime): number =>
  dateTime.hour * 3600 + dateTime.minute * 60 + dateTime.second + dateTime.millisecond / 1000;

/**
 * Moves a one-time alarm to its next possible day after a change of its time, if it was set for
 * today or tomorrow.
 */
export function rectifySelectedAlarmDateBasedOnUpdatedTime(
  selectedTime: DateTime,
  zone: string,
): DateTime {
  const selected = selectedTime.setZone(zone);
  const now = getCurrentDateTime(zone);
  const daysAhead = countDays(selected) - countDays(now);
  const isLater = timeOfDay(selected) > timeOfDay(now);

  if (daysAhead === 0 && !isLater) return selected.plus({ days: 1 });
  if (daysAhead === 1 && isLater) return selected.minus({ days: 1 });
  return selectedTime;
}

/**
 * The place in a zone's name: "Los Angeles" for "America/Los_Angeles". Empty for an invalid zone.
 */
export const toPlace = (zone: string): string =>
  isKnownZone(zone) ? zone.slice(zone.lastIndexOf('/') + 1).replaceAll('_', ' ') : '';
