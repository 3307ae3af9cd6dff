import { DateTime } from 'luxon';

import type { DeviceAlarm, DeviceSettings } from '#bedside/alarm-state';
import { isAndroid } from '#native';

import { isKnownZone } from './alarmTimes';
import { atTime, countDays } from './calendar';
import { getCurrentDateTime } from './formats';

/** The setting, else the zone of one of the device's alarms, else the phone's. */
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

/** In which `RivuzeDatePicker` writes its dates. */
const pickerZone = () => (isAndroid() ? 'local' : 'utc');

/** The same day for `RivuzeDatePicker`. */
export const toPickerDate = ({ year, month, day }: DateTime): Date =>
  DateTime.fromObject({ year, month, day, hour: 12 }, { zone: pickerZone() }).toJSDate();

/** The day that `RivuzeDatePicker` means, at the time of `dateTime` and in its zone. */
export function moveToPickedDay(dateTime: DateTime, picked: Date): DateTime {
  const { year, month, day } = DateTime.fromJSDate(picked, { zone: pickerZone() });
  return atTime(dateTime.set({ year, month, day }), dateTime);
}

/**
 * Another time of day. An alarm that repeats takes it on a day that has it, as the clocks may skip it
 * on this one.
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

/** Keeps a one-off alarm within the next 24 hours while its day is today or tomorrow. */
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

/** "Los Angeles" of "America/Los_Angeles". Empty for what is no zone. */
export const toPlace = (zone: string): string =>
  isKnownZone(zone) ? zone.slice(zone.lastIndexOf('/') + 1).replaceAll('_', ' ') : '';
